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
            DeleteTutorialProjekt();
            Projekte = DbManager.Instance.LoadProjects();
            // Whoever worked in it would lose that work at the next start.
            Projekte.RemoveAll(projekt => projekt.UUID == SettingsManager.Instance.TutorialProjekt);
            return UserAdresse is not null;
        }
        catch (SqliteException ex)
        {
            return DbManager.Instance.Fail("Fehler in LoadProjects: ", ex);
        }
    }

    /// <summary>Removes the sample project of a guided tour, if there is one. False when that is refused: the next tour and the next
    /// start of the program try again.</summary>
    public bool DeleteTutorialProjekt()
    {
        if (SettingsManager.Instance.TutorialProjekt is not { } uuid)
            return true;

        Projekte.RemoveAll(projekt => projekt.UUID == uuid);
        try
        {
            DbManager.Instance.DeleteProjekt(uuid);
        }
        catch (SqliteException)
        {
            return false; // the log has the reason
        }

        SettingsManager.Instance.TutorialProjekt = null;
        return true;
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
