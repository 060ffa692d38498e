using System.Text.Json;

namespace Pelvora.Screens;

/// <summary>An address found from a position. What the service does not know stays empty.</summary>
public sealed record LocalizationData(string Strasse, string Hausnr, string Stadt, string Stadtteil, string PLZ, string Land)
{
    /// <summary>
    /// Reads the reply of the geocoding service, whose results go from the exact match to the coarse ones: each value comes
    /// from the first result that has it. None when the service has found nothing out.
    /// </summary>
    public static LocalizationData? Read(string reply)
    {
        try
        {
            using var json = JsonDocument.Parse(reply);
            var root = json.RootElement;
            if (root.TryGetProperty("status", out var status) && !status.ValueEquals("OK"))
                return null;

            var found = new Dictionary<string, string>();
            foreach (var component in Items(root, "results").SelectMany(result => Items(result, "address_components")))
            {
                if (KindOf(component) is { } kind)
                    found.TryAdd(kind, component.GetProperty("long_name").GetString() ?? "");
            }

            string Value(string kind) => found.GetValueOrDefault(kind, "");
            return new(Value("route"), Value("street_number"), Value("locality"), Value("sublocality_level_1"), Value("postal_code"), Value("country"));
        }
        catch (Exception ex) when (ex is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            return null; // no reply of such a service
        }
    }

    private static IEnumerable<JsonElement> Items(JsonElement parent, string name) =>
        parent.TryGetProperty(name, out var list) && list.ValueKind == JsonValueKind.Array ? list.EnumerateArray() : [];

    private static string? KindOf(JsonElement component)
    {
        var types = Items(component, "types").Select(type => type.GetString()).ToList();
        return types switch
        {
            ["street_number" or "route" or "postal_code" or "country" or "locality", ..] => types[0],
            [_, _, "sublocality_level_1", ..] => types[2],
            _ => null,
        };
    }
}
