using System.Diagnostics.CodeAnalysis;
using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A project with its addresses, notes, photos and the state of its capture.</summary>
public sealed class Projekt : Record
{
    public const int ProjectIconWidth = 780;
    public const int ProjectIconHeight = 520;

    private const string Table = "Projekt";
    private const string PictureColumn = "ProjektBild";

    private readonly List<ProjectNote> m_notizen;
    private List<Media>? m_fotos;
    private byte[]? m_bild;

    /// <summary>A new project with all that belongs to it, in one transaction. Throws when it is refused; nothing is then stored.</summary>
    public Projekt()
        : base(Table)
    {
        // Another project may still be open: it is not edited by this.
        using var init = MainManager.Instance.BeginInitPhase();
        using var transaction = DbManager.Instance.OpenTransaction();
        Insert("", Guid.Empty);
        Projektadresse = new Adresse(UUID, AdressTyp.Projekt);
        Bauherr = new Adresse(UUID, AdressTyp.Bauherr);
        Planer = new Adresse(UUID, AdressTyp.Planer);
        Sachbearbeiter = new Adresse(UUID, AdressTyp.Sachbearbeiter);
        Status = new ProjektStatus(UUID);
        m_notizen = [];
        m_fotos = [];
        if (MainManager.Instance.TutorialActive)
        {
            SetDemoData();
            SettingsManager.Instance.TutorialProjekt = UUID; // before it can be in the file: a run that is killed leaves nothing of it
        }

        transaction.Commit();
    }

    /// <summary>A stored project. What an old file lacks is added to it.</summary>
    public Projekt(DbRow pDataRow, IEnumerable<DbRow> pAdressen, IEnumerable<DbRow> pNotizen, IEnumerable<DbRow> pStatus)
        : base(Table)
    {
        using var init = MainManager.Instance.BeginInitPhase();
        Load(pDataRow);
        var adressen = pAdressen.Select(row => new Adresse(row)).ToList();
        Adresse Find(AdressTyp typ) => adressen.FindLast(adresse => adresse.AdressTyp == typ) ?? new Adresse(UUID, typ);

        Projektadresse = Find(AdressTyp.Projekt);
        Bauherr = Find(AdressTyp.Bauherr);
        Planer = Find(AdressTyp.Planer);
        Sachbearbeiter = Find(AdressTyp.Sachbearbeiter);
        Status = pStatus.FirstOrDefault() is { } status ? new ProjektStatus(status) : new ProjektStatus(UUID);
        m_notizen = [.. pNotizen.Select(row => new ProjectNote(row))];
    }

    [Column] public string Bezeichnung { get; set => Set(ref field, value); } = "";
    [Column] public string Kennung { get; set => Set(ref field, value); } = "";

    /// <summary>The shape of the parametric house.</summary>
    [Column] public HouseTypes Haustyp { get; set => Set(ref field, value); }

    [Column] public AppGlobal.AppVersion AppVersion { get; set => Set(ref field, value); }

    /// <summary>Metres of the drawing grid; -1 until it was chosen.</summary>
    [Column] public double BauflaechenGroesse { get; set => Set(ref field, value); } = -1;

    /// <summary>Drawn or captured by forms; a parametric house keeps None.</summary>
    [Column] public Projektaufnahme AufnahmeTyp { get; set => Set(ref field, value); }

    /// <summary>When the project was last sent to the cloud. That is no edit, and it cannot be taken back.</summary>
    [Column]
    public DateTime? StampCloudSync
    {
        get;
        set
        {
            if (value is not { } date || value == field)
                return;

            DbManager.Instance.Save2DBWithoutEdit(nameof(StampCloudSync), StoredValue.Format(date), Table, UUID, IsLoading);
            field = value;
        }
    }

    /// <summary>The picture in the project list, encoded, while it is shown.
    /// A new one is stored and is no edit; null only forgets it.</summary>
    public byte[]? Bild
    {
        get => m_bild;
        set
        {
            if (value is not null)
                DbManager.Instance.SaveBlob2DBWithoutEdit(PictureColumn, value, Table, UUID, false);
            m_bild = value;
        }
    }

    public Adresse Projektadresse { get; }

    public Adresse Bauherr { get; }

    public Adresse Planer { get; }

    public Adresse Sachbearbeiter { get; }

    public ProjektStatus Status { get; }

    public IReadOnlyList<ProjectNote> Notizen => m_notizen;

    /// <summary>In the order in which they were taken. Read from the database at first use.</summary>
    public IReadOnlyList<Media> Fotos
    {
        get
        {
            LoadBilder();
            return m_fotos;
        }
    }

    /// <summary>Reads <see cref="Bild"/>.</summary>
    public void LoadProjectIcon() => m_bild = Read(PictureColumn)?.GetBlob(PictureColumn);

    public void ReleaseProjectIcon() => Bild = null;

    /// <summary>There is nothing left that the stored picture would show.</summary>
    public void DeleteProjectIcon()
    {
        ReleaseProjectIcon();
        DbManager.Instance.SaveBlob2DBWithoutEdit(PictureColumn, null, Table, UUID, false);
    }

    /// <summary>Reads the list of photos. Each picture is read when it is shown.</summary>
    [MemberNotNull(nameof(m_fotos))]
    public void LoadBilder() => m_fotos ??= [.. DbManager.Instance.LoadFotoRows(UUID).Select(row => new Media(row))];

    /// <summary>Releases the decoded pictures and, when the project is left, the photos too.</summary>
    public void ReleaseBilder(bool pClearList)
    {
        foreach (var foto in m_fotos ?? [])
            foto.Image = null;
        if (pClearList)
            m_fotos = null;
    }

    /// <summary>Stores a photo. Throws when it is refused; the project then does not have it.</summary>
    public Media AddFoto(byte[] pContent, ProgrammKontext pKontext)
    {
        LoadBilder();
        var foto = CreateFoto(pContent, pKontext);
        m_fotos.Add(foto);
        return foto;
    }

    private Media CreateFoto(byte[] content, ProgrammKontext kontext)
    {
        if (this == DataManager.Instance.Current_Projekt)
            return new Media(UUID, content, kontext);

        // It counts as an edit of this project, not of the open one.
        using var init = MainManager.Instance.BeginInitPhase();
        using var transaction = DbManager.Instance.OpenTransaction();
        var foto = new Media(UUID, content, kontext);
        DbManager.Instance.StampProjekt(UUID);
        transaction.Commit();
        return foto;
    }

    public ProjectNote AddNotiz(string pHeader, ProgrammKontext pKontext, string pBody = "")
    {
        var notiz = new ProjectNote(UUID, pHeader, pBody, pKontext);
        m_notizen.Add(notiz);
        return notiz;
    }

    /// <summary>False, and nothing changes, when the photo is not one of this project or the database refuses.</summary>
    public bool DeleteMedia(Media pMedia) => m_fotos is not null && Delete(m_fotos, pMedia);

    public bool DeleteNotiz(ProjectNote pNotiz) => Delete(m_notizen, pNotiz);

    /// <summary>Removes the project with everything that belongs to it. Throws, with the reason, when that is refused.</summary>
    public override bool Delete()
    {
        DbManager.Instance.DeleteProjekt(UUID);
        ReleaseBilder(true);
        ReleaseProjectIcon();
        return true;
    }

    protected override void SetDefaultValues()
    {
        var number = DataManager.Instance.Projekte.Count + 1;
        AppVersion = AppGlobal.AppVersion.PelvoraApp;
        Bezeichnung = (SettingsManager.Instance.Sprache == Sprache.Deutsch ? "Projekt " : "Project ") + number;
        Kennung = "";
        Haustyp = HouseTypes.U_House;
        BauflaechenGroesse = -1;
    }

    /// <summary>What the guided tour finds in its project.</summary>
    private void SetDemoData()
    {
        Bezeichnung = "Testprojekt XY";
        Kennung = "Kennung 4711 ";
        AddNotiz("WICHTIG!", ProgrammKontext.Projekt,
            "Bitte ein Foto vom Haus vor Ort erstellen (Auch eine Nahaufname vom Putz für die Texturen).");
        AddNotiz("Parkmöglichkeit!", ProgrammKontext.Projekt, "Hinterm Haus stehen kostenlose Parkplätze zur Verfügung!");
        AddNotiz("Anlagentechnik!", ProgrammKontext.Projekt, string.Join('\n',
            "1. Bitte den Zählerstand und die Nummer notieren.",
            "2. Foto der Feuerstätte machen",
            "3. Wie ist die Warmwasser-Situation?",
            "4. Fragen bitte als Notizen anfügen, werden anschließend von Frau Frageantwort geklärt.",
            "5. Wie ist die Anbausituation"));
    }
}
