using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>The list of projects, and what is open.</summary>
public sealed partial class DataManager
{
    public static DataManager Instance { get; } = new();

    /// <summary>Every project, in the order in which they were made.</summary>
    public List<Projekt> Projekte { get; set; } = [];

    /// <summary>The open project. Changing it closes what was open with the former one, whose values nobody may touch any more.</summary>
    public Projekt? Current_Projekt
    {
        get;
        set
        {
            if (value == field)
                return;

            field?.Status.ResetBindings();
            CloseHaus();
            field = value;
        }
    }

    /// <summary>The user's own address; none when the database could not be opened.</summary>
    public Adresse? UserAdresse { get; private set; }

    /// <summary>At start, and after all data were reset. False when the file cannot be read:
    /// damage often shows only now, and an empty list would look like lost projects.</summary>
    public bool InitManager()
    {
        UserAdresse = null;
        if (!DbManager.Instance.IsConnectionOpen)
            return false;

        try
        {
            LoadUserAdresse();
            Projekte = DbManager.Instance.LoadProjects();
            return UserAdresse is not null;
        }
        catch (SqliteException ex)
        {
            return DbManager.Instance.Fail("Fehler in LoadProjects: ", ex);
        }
    }

    public void LoadUserAdresse()
    {
        using var init = MainManager.Instance.BeginInitPhase();
        var typ = StoredValue.Format((int)AdressTyp.User);
        var request = new dbCRUD { TableName = "Adresse", ForeignField = "AdressTyp", ForeignUUID = typ };
        UserAdresse = DbManager.Instance.SelectTable(request).Rows is [var row, ..]
            ? new Adresse(row)
            : new Adresse(Guid.NewGuid(), AdressTyp.User);
    }
}
