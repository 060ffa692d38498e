using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Hands what stands in the fields of an address to the device's mail program, browser or dialler.</summary>
internal static class AdressLinks
{
    public static void OpenMail(string? email)
    {
        if (!string.IsNullOrWhiteSpace(email))
            Links.Open(new Uri("mailto:" + Uri.EscapeDataString(email.Trim()).Replace("%40", "@", StringComparison.Ordinal)));
    }

    public static void OpenPhone(string? number)
    {
        var digits = string.Concat((number ?? "").Replace("(0)", "", StringComparison.Ordinal).Where(letter => char.IsAsciiDigit(letter) || letter == '+'));
        if (digits.Length > 0)
            Links.Open(new Uri("tel:" + digits));
    }

    /// <summary>Also without "http://" in front.</summary>
    public static void OpenHomepage(string? page)
    {
        if (string.IsNullOrWhiteSpace(page))
            return;
        if (ToWebAddress(page.Trim()) is { } address)
            Links.Open(address);
        else
            MessageManager.ShowToast(new I18n_String("Das ist keine Internetadresse.", "This is no web address.").Current, false);
    }

    private static Uri? ToWebAddress(string page)
    {
        var hasScheme = page.StartsWith("http://", StringComparison.OrdinalIgnoreCase) || page.StartsWith("https://", StringComparison.OrdinalIgnoreCase);
        return Uri.TryCreate(hasScheme ? page : "http://" + page, UriKind.Absolute, out var address) ? address : null;
    }
}
