using Avalonia.Media;
using Pelvora.Plan;
using Pelvora.Scene;

namespace Pelvora.Editor;

// The switches of the rooms in 3D. They outlast a change of view or house.
public sealed partial class RoomManager
{
    /// <summary>All storeys, not just the current one. Every house begins so.</summary>
    public bool KomplettesHausSichtbar3D { get; set => Set(ref field, value); } = true;

    public bool FilterWaendeActive { get; private set => Set(ref field, value); } = true;
    public bool FilterTransparenzActive { get; private set => Set(ref field, value); }
    public bool FilterDeckenActive { get; private set => Set(ref field, value); }
    public bool FilterTuerenActive { get; private set => Set(ref field, value); } = true;
    public bool FilterFensterActive { get; private set => Set(ref field, value); } = true;
    public bool FilterHeizungActive { get; private set => Set(ref field, value); } = true;
    public bool FilterLeitungenActive { get; private set => Set(ref field, value); }

    /// <summary>See-through walls tell by their colour whether their room is heated.</summary>
    public bool BeheiztVisible { get; private set => Set(ref field, value); } = true;

    public bool BeschriftungActive { get; private set => Set(ref field, value); } = true;

    public void AktiviereWaende(bool pVisible) => FilterWaendeActive = pVisible;

    public void AktiviereTransparenz(bool pActive) => FilterTransparenzActive = pActive;

    public void AktiviereDecken(bool pVisible) => FilterDeckenActive = pVisible;

    public void AktiviereTueren(bool pVisible) => FilterTuerenActive = pVisible;

    public void AktiviereFenster(bool pVisible) => FilterFensterActive = pVisible;

    public void AktiviereHeizungen(bool pVisible) => FilterHeizungActive = pVisible;

    public void AktiviereLeitungen(bool pVisible) => FilterLeitungenActive = pVisible;

    public void AktiviereBeheiztStatus(bool pVisible) => BeheiztVisible = pVisible;

    public void AktiviereBeschriftung(bool pVisible) => BeschriftungActive = pVisible;

    /// <summary>How warm a heating surface gets, told by the way of its pipes: up to a third of the longest in the house, up to two thirds, beyond.</summary>
    public static Color farbeHK(Leitungsnetz leitungen, Guid heizung) =>
        (leitungen.DistanzZumKessel.GetValueOrDefault(heizung), leitungen.laengsterStrang) switch
        {
            var (weg, laengster) when weg * 3 <= laengster => ColorManager.HeaterBlue,
            var (weg, laengster) when weg * 3 < laengster * 2 => ColorManager.HeaterYellow,
            _ => ColorManager.HeaterRed,
        };
}
