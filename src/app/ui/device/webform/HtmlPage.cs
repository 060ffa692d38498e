using System.Net;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Pelvora.Ui;

/// <summary>Reads well-formed HTML. What a page declares itself or would fetch from elsewhere is left out.</summary>
internal static partial class HtmlPage
{
    private const int Longest = 250_000;

    public static XElement ReadFile(string file)
    {
        if (new FileInfo(file).Length > Longest)
            throw new IOException("The page is too long.");
        return Read(File.ReadAllText(file));
    }

    public static XElement Read(string html)
    {
        // XML knows five of the signs that HTML has names for.
        var text = NamedSign().Replace(html, sign => WebUtility.HtmlDecode(sign.Value));
        var settings = new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null, MaxCharactersInDocument = Longest };
        using var reader = XmlReader.Create(new StringReader(text), settings);
        return XElement.Load(reader, LoadOptions.PreserveWhitespace);
    }

    /// <summary>The name of the element, as HTML has it in any letter case.</summary>
    public static string Tag(this XElement element) => element.Name.LocalName.ToLowerInvariant();

    /// <summary>An attribute, or an empty text.</summary>
    public static string Get(this XElement element, string attribute) => element.Attribute(attribute)?.Value ?? "";

    public static bool Has(this XElement element, string attribute) => element.Attribute(attribute) is not null;

    /// <summary>Holds a value, unlike a button.</summary>
    public static bool IsField(this XElement element) =>
        element.Tag() is "select" or "textarea" || element.Tag() == "input" && !element.IsButton();

    public static bool IsButton(this XElement element) =>
        element.Tag() == "button" || element.Tag() == "input" && element.Get("type") is "submit" or "button" or "image" or "reset";

    public static XElement? Ancestor(this XElement element, string tag) => element.Ancestors().FirstOrDefault(outer => outer.Tag() == tag);

    /// <summary>What the form around an element reports by.</summary>
    public static string FormKey(this XElement element) => element.Ancestor("form")?.Get("id") ?? "";

    /// <summary>The text of an element as a browser shows it, without that of the fields inside.</summary>
    public static string Text(this XElement element) => Tidy(string.Concat(element.DescendantNodes().OfType<XText>()
        .Where(text => !text.Ancestors().TakeWhile(outer => outer != element).Any(IsField)).Select(text => text.Value)));

    public static string Tidy(string text) => string.Join(' ', text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));

    [GeneratedRegex("&(?!(amp|lt|gt|quot|apos);)[A-Za-z][A-Za-z0-9]*;")]
    private static partial Regex NamedSign();
}
