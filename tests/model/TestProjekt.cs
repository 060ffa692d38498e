using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Tests.Storage;

namespace Pelvora.Tests.Model;

/// <summary>A fresh database with one open project, wired as the program does at its start.</summary>
public sealed class TestProjekt : IDisposable
{
    private readonly TestDatabase m_database;

    public TestProjekt(Func<Stream?>? packaged = null)
    {
        m_database = new TestDatabase(packaged);
        TestDatabase.Manager.EditedProject = () => DataManager.Instance.Current_Projekt?.UUID ?? Guid.Empty;
        DataManager.Instance.InitManager();
        Projekt = new Projekt();
        Restart();
    }

    public Projekt Projekt { get; private set; }

    /// <summary>Everything is read anew from the file, and the same project is opened again.</summary>
    public void Restart()
    {
        MessageHandler.Instance.RemoveAllHandlers();
        DataManager.Instance.Current_Projekt = null;
        TestDatabase.Manager.Close();
        m_database.Open();
        DataManager.Instance.InitManager();
        Projekt = DataManager.Instance.Projekte.Single(projekt => projekt.UUID == Projekt.UUID);
        DataManager.Instance.Current_Projekt = Projekt;
    }

    public void Dispose()
    {
        Haus.FUSSBODEN_VORLAGE_ACTIVE = false;
        MessageHandler.Instance.RemoveAllHandlers();
        DataManager.Instance.Current_Projekt = null;
        DataManager.Instance.Projekte = [];
        m_database.Dispose();
    }
}
