using System.Globalization;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Hands what stands in the fields of an address to the device's mail program, browser or dialler.</summary>
internal static class AdressLinks
{
    public static void OpenMail(string? email)
    {
        if (!string.IsNullOrWhiteSpace(email))
            Open("mailto:" + Uri.EscapeDataString(WithPlainDomain(email.Trim())).Replace("%40", "@", StringComparison.Ordinal));
    }

    public static void OpenPhone(string? number)
    {
        if (SupportLinks.DialForm(number ?? "") is { Length: > 0 } digits)
            Open("tel:" + digits);
    }

    /// <summary>Also without "http://" in front.</summary>
    public static void OpenHomepage(string? page)
    {
        if (string.IsNullOrWhiteSpace(page))
            return;

        page = page.Trim();
        var hasScheme = page.StartsWith("http://", StringComparison.OrdinalIgnoreCase) || page.StartsWith("https://", StringComparison.OrdinalIgnoreCase);
        Open(hasScheme ? page : "http://" + page);
    }

    /// <summary>Mail programs know a domain with umlauts by other letters.</summary>
    private static string WithPlainDomain(string email)
    {
        var domain = email.IndexOf('@') + 1;
        try
        {
            return domain == 0 ? email : email[..domain] + new IdnMapping().GetAscii(email, domain);
        }
        catch (ArgumentException)
        {
            return email; // no domain, and no valid address
        }
    }

    private static void Open(string link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out var address))
            Links.Open(address);
        else
            MessageManager.ShowToast(new I18n_String("Das ist keine gültige Adresse.", "This is no valid address.").Current, false);
    }
}
