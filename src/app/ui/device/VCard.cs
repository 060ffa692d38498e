using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Pelvora.Ui;

/// <summary>Reads name, phone and e-mail of each contact in a vCard file, versions 2.1 to 4.0.</summary>
internal static partial class VCard
{
    private static readonly UTF8Encoding s_utf8 = new(false, throwOnInvalidBytes: true);

    public static IReadOnlyList<Contact> Read(Stream stream)
    {
        var contacts = new List<Contact>();
        var card = new Dictionary<string, Property>();
        foreach (var line in Unfold(stream))
        {
            if (Property.Parse(line) is not { } property)
                continue;
            if (property.Name == "BEGIN")
                card.Clear();
            else if (property.Name == "END")
                contacts.Add(ToContact(card));
            else if (!card.TryGetValue(property.Name, out var former) || (property.IsPreferred && !former.IsPreferred))
                card[property.Name] = property; // of several numbers the preferred one, otherwise the first
        }

        contacts.RemoveAll(contact => contact == new Contact("", "", ""));
        return contacts;
    }

    private static Contact ToContact(Dictionary<string, Property> card)
    {
        string Text(string name) => card.GetValueOrDefault(name)?.Text ?? "";

        var names = new[] { Text("FN"), card.GetValueOrDefault("N")?.PersonName ?? "", card.GetValueOrDefault("ORG")?.Parts[0] ?? "" };
        var phone = Text("TEL");
        var contact = new Contact(names.FirstOrDefault(name => name.Length > 0, ""),
            phone.StartsWith("tel:", StringComparison.OrdinalIgnoreCase) ? phone[4..] : phone, Text("EMAIL"));
        return card.GetValueOrDefault("N")?.Parts is [{ Length: > 0 } family, { Length: > 0 } given, .. var more]
            ? contact with { Person = (more.ElementAtOrDefault(1) ?? "", given, family) }
            : contact;
    }

    // Each byte is one letter until a whole value is there: old programs write Latin-1 without saying so, and lines may
    // break inside a letter of UTF-8. A line goes on in the next one when that begins with a blank, or after a last "=".
    private static IEnumerable<string> Unfold(Stream stream)
    {
        using var reader = new StreamReader(stream, Encoding.Latin1, detectEncodingFromByteOrderMarks: false);
        var whole = new StringBuilder();
        while (reader.ReadLine() is { } line)
        {
            if (line is [' ' or '\t', ..])
            {
                whole.Append(line, 1, line.Length - 1);
            }
            else if (whole is [.., '='] && IsQuotedPrintable(whole.ToString()))
            {
                whole.Length--;
                whole.Append(line);
            }
            else
            {
                yield return whole.ToString();
                whole.Clear().Append(line);
            }
        }

        yield return whole.ToString();
    }

    private static bool IsQuotedPrintable(string line) =>
        line.Split(':')[0].Contains("QUOTED-PRINTABLE", StringComparison.OrdinalIgnoreCase);

    private static string Decode(string letters)
    {
        var bytes = Encoding.Latin1.GetBytes(letters);
        try
        {
            return s_utf8.GetString(bytes);
        }
        catch (DecoderFallbackException)
        {
            return letters;
        }
    }

    [GeneratedRegex("=([0-9A-Fa-f]{2})")]
    private static partial Regex QuotedByte();

    [GeneratedRegex(@"\\(.)")]
    private static partial Regex EscapedLetter();

    [GeneratedRegex(@"(?<!\\);")]
    private static partial Regex PartSigns();

    private sealed record Property(string Name, bool IsPreferred, string Value)
    {
        public string Text => Unescape(Value);

        public string[] Parts => [.. PartSigns().Split(Value).Select(Unescape)];

        /// <summary>"Brandt;Susanne;;Dr.;" is "Dr. Susanne Brandt".</summary>
        public string PersonName
        {
            get
            {
                string[] parts = [.. Parts, "", "", ""];
                return string.Join(' ', new[] { parts[3], parts[1], parts[2], parts[0] }.Where(part => part.Length > 0));
            }
        }

        /// <summary>"item1.TEL;TYPE=cell:0171 5550199"; none when the line is no property.</summary>
        public static Property? Parse(string line)
        {
            var colon = line.IndexOf(':', StringComparison.Ordinal);
            if (colon < 0)
                return null;

            var (head, value) = (line[..colon].ToUpperInvariant(), line[(colon + 1)..]);
            if (IsQuotedPrintable(line))
                value = QuotedByte().Replace(value, match => ((char)int.Parse(match.Groups[1].ValueSpan, NumberStyles.HexNumber, CultureInfo.InvariantCulture)).ToString());
            return new Property(head.Split(';')[0].Split('.')[^1], head.Contains("PREF", StringComparison.Ordinal), Decode(value));
        }

        private static string Unescape(string text) =>
            EscapedLetter().Replace(text, match => match.Value is @"\n" or @"\N" ? " " : match.Groups[1].Value).Trim();
    }
}
