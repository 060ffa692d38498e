namespace Pelvora.Model;

/// <summary>The house of the open project.</summary>
public sealed partial class DataManager
{
    /// <summary>None until the capture of the open project has begun.</summary>
    public Haus? Current_Haus { get; private set; }

    /// <summary>The normal storeys of the house.</summary>
    public int AktuelleAnzEtagen => Current_Haus?.Geschosse.Count ?? 0;

    /// <summary>Loads the house of the open project, or makes it, with its components and installation.</summary>
    public Haus LoadHaus()
    {
        CloseHaus();
        var projekt = Current_Projekt ?? throw new InvalidOperationException("No project is open.");
        Current_Haus = Haus.Open(projekt);
        Current_Haus.SetBindings();
        return Current_Haus;
    }

    /// <summary>Nobody may touch the values of the house any more.</summary>
    partial void CloseHaus()
    {
        Current_Haus?.ResetBindings();
        Current_Haus = null;
    }
}
