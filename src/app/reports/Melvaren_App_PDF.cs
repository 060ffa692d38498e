// What the letters of a firm tell. Nothing in the program fills these records yet.
namespace Pelvora.Reports.Melvaren_App_PDF;

public sealed class IAddress
{
    public string ShortName { get; set; } = "";

    /// <summary>Or the name of the firm.</summary>
    public string Salutation { get; set; } = "";

    public string Firstname { get; set; } = "";
    public string Lastname { get; set; } = "";
    public string Street { get; set; } = "";
    public string StreetNumber { get; set; } = "";
    public string Postcode { get; set; } = "";
    public string City { get; set; } = "";
    public string CustomerID { get; set; } = "";
    public string Phone1 { get; set; } = "";
}

/// <summary>One position of an offer or order.</summary>
public sealed class IItem
{
    public double Amount { get; set; }
    public string Unit { get; set; } = "";
    public string ArticleNumber { get; set; } = "";
    public string InfoDesc { get; set; } = "";

    /// <summary>Net, in euros.</summary>
    public double UnitPrice { get; set; }
}

public sealed class IMedia
{
    /// <summary>The encoded picture.</summary>
    public byte[]? Tex2D { get; set; }
}

public sealed class ITermin
{
    public DateTime StartDate { get; set; }
}

public sealed class IZusatzData
{
    public string Arbeitsauftrag { get; set; } = "";
    public string Arbeitsbericht { get; set; } = "";

    /// <summary>Where the work report was signed.</summary>
    public string Arbeitsbericht_Ort { get; set; } = "";

    public string Arbeitsbericht_Datum { get; set; } = "";
    public bool ShowListPrice { get; set; }

    /// <summary>Value-added tax in percent.</summary>
    public int MwSt { get; set; }
}
