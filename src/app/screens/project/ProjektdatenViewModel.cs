/*
 * Couples editable text properties with two records, a project and one address, which are bound
 * separately through the two Initialize overloads. The constructor builds the properties through
 * OfProjekt and OfAdresse, whose handlers look up the bound record at the moment of the change, so
 * switching records needs no new subscriptions. Binding an address runs the list of fill actions
 * that OfAdresse has gathered. Whoever sets an address property from the program must bind the
 * intended address first, since the value goes to whichever one is bound then.
 */
using Pelvora.Core;
using Pelvora.Model;

namespace Pelvora.Screens;

/// <summary>
/// The texts of a project and of one address. Each change, from a field or from the program, goes into the bound record
/// at once, so that every letter typed is stored.
/// </summary>
public sealed class ProjektdatenViewModel : IDisposable
{
    /// <summary>
    /// One action for each property made by OfAdresse, added during construction. A new address
    /// field made that way is therefore filled on a switch without a change to Initialize.
    /// </summary>
    private readonly List<Action> m_fillFromAdresse = [];
    private Projekt? _Projekt;
    private Adresse? _Adresse;

    public ProjektdatenViewModel()
    {
        Bezeichnung = OfProjekt((projekt, text) => projekt.Bezeichnung = text);
        Kennung = OfProjekt((projekt, text) => projekt.Kennung = text);
        Anrede = OfAdresse(adresse => adresse.Anrede, (adresse, text) => adresse.Anrede = text);
        // Subscribed after the handler from OfAdresse, so it reads the record once the write has
        // been tried. If the record holds "Herr" and "Frau" was chosen but not stored, the
        // property goes back to "Herr". With no address bound the choice stands.
        Anrede.OnValueChanged += chosen => Anrede.Value = _Adresse is null ? chosen : _Adresse.Anrede; // a refused choice is not shown
        Titel = OfAdresse(adresse => adresse.Titel, (adresse, text) => adresse.Titel = text);
        Vorname = OfAdresse(adresse => adresse.Vorname, (adresse, text) => adresse.Vorname = text);
        Nachname = OfAdresse(adresse => adresse.Nachname, (adresse, text) => adresse.Nachname = text);
        Namenszusatz1 = OfAdresse(adresse => adresse.Namenszusatz1, (adresse, text) => adresse.Namenszusatz1 = text);
        Namenszusatz2 = OfAdresse(adresse => adresse.Namenszusatz2, (adresse, text) => adresse.Namenszusatz2 = text);
        Strasse = OfAdresse(adresse => adresse.Strasse, (adresse, text) => adresse.Strasse = text);
        Hausnr = OfAdresse(adresse => adresse.Hausnr, (adresse, text) => adresse.Hausnr = text);
        PLZ = OfAdresse(adresse => adresse.Plz, (adresse, text) => adresse.Plz = text);
        Ort = OfAdresse(adresse => adresse.Ort, (adresse, text) => adresse.Ort = text);
        Ortsteil = OfAdresse(adresse => adresse.Ortsteil, (adresse, text) => adresse.Ortsteil = text);
        Land = OfAdresse(adresse => adresse.Land, (adresse, text) => adresse.Land = text);
        Telefon = OfAdresse(adresse => adresse.Telefon, (adresse, text) => adresse.Telefon = text);
        Telefon2 = OfAdresse(adresse => adresse.Telefon2, (adresse, text) => adresse.Telefon2 = text);
        Mobil = OfAdresse(adresse => adresse.Mobil, (adresse, text) => adresse.Mobil = text);
        Fax = OfAdresse(adresse => adresse.Fax, (adresse, text) => adresse.Fax = text);
        EMail = OfAdresse(adresse => adresse.Email, (adresse, text) => adresse.Email = text);
        Homepage = OfAdresse(adresse => adresse.Homepage, (adresse, text) => adresse.Homepage = text);
    }

    public BindableProperty<string?> Bezeichnung { get; }

    public BindableProperty<string?> Kennung { get; }

    /// <summary>The German word, whatever the language.</summary>
    public BindableProperty<string?> Anrede { get; }

    public BindableProperty<string?> Titel { get; }

    public BindableProperty<string?> Vorname { get; }

    public BindableProperty<string?> Nachname { get; }

    public BindableProperty<string?> Namenszusatz1 { get; }

    public BindableProperty<string?> Namenszusatz2 { get; }

    public BindableProperty<string?> Strasse { get; }

    public BindableProperty<string?> Hausnr { get; }

    public BindableProperty<string?> PLZ { get; }

    public BindableProperty<string?> Ort { get; }

    public BindableProperty<string?> Ortsteil { get; }

    public BindableProperty<string?> Land { get; }

    public BindableProperty<string?> Telefon { get; }

    public BindableProperty<string?> Telefon2 { get; }

    public BindableProperty<string?> Mobil { get; }

    public BindableProperty<string?> Fax { get; }

    public BindableProperty<string?> EMail { get; }

    public BindableProperty<string?> Homepage { get; }

    /// <summary>
    /// The record is set before the properties, so their handlers write the project's own texts
    /// back to it and not to the one bound before. With null the properties keep their last texts,
    /// but later changes are stored nowhere.
    /// </summary>
    public void Initialize(Projekt? projekt)
    {
        _Projekt = projekt;
        if (projekt is null)
            return;
        Bezeichnung.Value = projekt.Bezeichnung;
        Kennung.Value = projekt.Kennung;
    }

    /// <summary>Shows another address. It is bound first, so that filling the fields changes neither it nor the former one.</summary>
    public void Initialize(Adresse? adresse)
    {
        _Adresse = adresse;
        if (adresse is null)
            return;
        foreach (var fill in m_fillFromAdresse)
            fill();
    }

    /// <summary>
    /// Unbinds both records. The handlers stay subscribed, but their null checks turn a late change
    /// of a field into nothing.
    /// </summary>
    public void Dispose() => (_Projekt, _Adresse) = (null, null);

    /// <summary>
    /// Takes no reader, unlike OfAdresse: a project property has to be filled by name in
    /// Initialize. A null text is stored as an empty string.
    /// </summary>
    private BindableProperty<string?> OfProjekt(Action<Projekt, string> write)
    {
        var property = new BindableProperty<string?>();
        property.OnValueChanged += text => Entry.TryStore(() =>
        {
            if (_Projekt is not null)
                write(_Projekt, text ?? "");
        });
        return property;
    }

    /// <summary>
    /// Passes null through to the record as it is. The read function serves only the filling, the
    /// write function only the changes.
    /// </summary>
    private BindableProperty<string?> OfAdresse(Func<Adresse, string?> read, Action<Adresse, string?> write)
    {
        var property = new BindableProperty<string?>();
        property.OnValueChanged += text => Entry.TryStore(() =>
        {
            if (_Adresse is not null)
                write(_Adresse, text);
        });
        // The record is looked up when the action runs, not when it is made. It must not be null
        // by then, which Initialize ensures by returning before the loop.
        m_fillFromAdresse.Add(() => property.Value = read(_Adresse!));
        return property;
    }
}
