using System.Globalization;
using System.Text;
using System.Text.Json;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Cloud;

/// <summary>What login and upload share: the way to the service, the form of a request and the reading of a reply.</summary>
internal static class CloudService
{
    private const string ServicePath = "/api_glevarin_v2/GlevarinAppService/";

    /// <summary>By which all limits on the way to the service run out.</summary>
    public static TimeProvider Time { get; set; } = TimeProvider.System;

    /// <summary>False when the service cannot be used now; the user has then been told why.</summary>
    public static async Task<bool> IsReachableAsync(string withoutMobileData, string offline)
    {
        if (ServiceHost.Cloud.Address is null)
        {
            ServiceHost.Cloud.ShowMissing();
            return false;
        }

        var checker = InternetChecker.Instance;
        await checker.CheckInternetAvailability();
        if (!checker.InternetAvailable)
        {
            var text = checker.DataNetworkBlocked ? withoutMobileData : offline;
            MessageManager.ShowMessageBox("Verbindungsfehler", text, MessageBox.Type.OK);
        }

        return checker.InternetAvailable;
    }

    /// <param name="secret">The typed password, or the credential that an earlier login brought.</param>
    /// <param name="encoding">The service reads the header of each operation in another one.</param>
    public static HttpRequestMessage CreateRequest(string operation, string username, string secret, string thirdFactor, Encoding encoding)
    {
        var credential = encoding.GetBytes($"{username}:{secret}:{thirdFactor}:{Device.Current.UniqueIdentifier}");
        var request = new HttpRequestMessage(HttpMethod.Post, new Uri(ServiceHost.Cloud.Address!, ServicePath + operation));
        request.Headers.Add("ClientType", "3");
        request.Headers.Add("CloudHeader", "Basic " + Convert.ToBase64String(credential));
        return request;
    }

    /// <summary>The status of a reply as the service's own code; empty when there is none or it means nothing to us.</summary>
    public static string CodeOf(HttpResponseMessage? reply) =>
        reply is null ? "" : ErrorHandler.GetCodeFromString(((int)reply.StatusCode).ToString(CultureInfo.InvariantCulture));

    /// <summary>A member of the JSON object in a reply, as text. Without it the kind is undefined and the text empty.</summary>
    public static async Task<(bool IsObject, JsonValueKind Kind, string Text)> ReadAsync(HttpResponseMessage reply, string member)
    {
        try
        {
            await using var body = await reply.Content.ReadAsStreamAsync();
            using var json = await JsonDocument.ParseAsync(body);
            var isObject = json.RootElement.ValueKind == JsonValueKind.Object;
            return isObject && json.RootElement.TryGetProperty(member, out var value)
                ? (true, value.ValueKind, value.ToString())
                : (isObject, default, "");
        }
        catch (Exception ex) when (ex is JsonException or InvalidOperationException)
        {
            return (false, default, ""); // no JSON, or a text in it that is none
        }
    }
}
