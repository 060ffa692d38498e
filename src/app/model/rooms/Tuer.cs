using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A door. It always stands on the floor.</summary>
public sealed class Tuer : Oeffnung
{
    private const string Table = "Tuer";

    internal Tuer(DbRow row)
        : base(Table) => Load(row);

    public override Tervana_Bauteil Art => Tervana_Bauteil.Tuer;
}
