using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A window of a drawn room, in the middle of its wall's height.</summary>
public sealed class RaumFenster : Oeffnung
{
    private const string Table = "Fenster";

    internal RaumFenster(DbRow row)
        : base(Table) => Load(row);

    public override Tervana_Bauteil Art => Tervana_Bauteil.Fenster;
}
