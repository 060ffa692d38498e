using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// The windows of a side by their places: rows of a list, or 0 for what stands for all windows of the side.
public sealed partial class Haus
{
    /// <summary>In m²; at place 0 that of all windows of the side.</summary>
    /// <param name="pWinType">All types count, whichever is given.</param>
    public double GetWindowFlaechebyWallAndType(WandTypen pWallType, FensterTyp pWinType, int pPos) => GetFenster(pWallType)
        .Where(fenster => pPos == 0 || fenster.SortNum == pPos).Sum(fenster => fenster.Flaeche);

    /// <param name="pFenster">Stays.</param>
    public void RemoveWindowsFromWall(WandTypen pWallType, int pPos, Fenster? pFenster = null)
    {
        using var transaction = DbManager.Instance.OpenTransaction();
        foreach (var fenster in GetFenster(pWallType).Where(fenster => fenster.SortNum == pPos && fenster != pFenster).ToList())
            GetWallByType(pWallType)!.RemoveFenster(fenster);
        transaction.Commit();
    }

    /// <summary>Gives the windows of a place this kind and size; where there are none, one group of them is added.</summary>
    public void UpdateWindowValues(WandTypen pWallType, FensterTyp pWinType, int pCount, double pHeight, double pWidth, int pPos)
    {
        if (GetWallByType(pWallType) is not { } wand)
            return;

        using var transaction = DbManager.Instance.OpenTransaction();
        var fenster = GetFenster(pWallType).FirstOrDefault(fenster => fenster.SortNum == pPos) ?? wand.AddFenster(pWinType);
        fenster.FensterTyp = pWinType;
        fenster.Store(new FensterMass(pCount, pWidth, pHeight), pPos);
        RemoveWindowsFromWall(pWallType, pPos, fenster);
        transaction.Commit();
    }

    private IReadOnlyList<Fenster> GetFenster(WandTypen seite) => GetWallByType(seite)?.WandFenster ?? [];
}
