using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>Stores the steps of the drawn house, one for each action of the user, and takes them back, storey by storey.</summary>
public sealed class UndoManager
{
    private readonly Dictionary<int, Stack<Aktion>> m_aktionen = [];
    private bool m_isRunning;

    private UndoManager()
    {
    }

    public static UndoManager Instance { get; } = new();

    private static Haus Haus => RoomManager.Instance.Haus ?? throw new InvalidOperationException("The editor shows no house.");

    public bool HasUndoAktion(int pEtage) => m_aktionen.TryGetValue(pEtage, out var aktionen) && aktionen.Count > 0;

    /// <summary>Another house is opened, or this one begins anew.</summary>
    public void ClearStack() => m_aktionen.Clear();

    /// <summary>Runs whatever changes a storey, as one step that is stored whole or not at all. A step within a step belongs to it.</summary>
    /// <param name="rueckweg">Takes the step back where its rooms do not tell all, as for the place of the heat generator.</param>
    /// <returns>False when it could not be stored. All is then as before, and a notice has said so.</returns>
    public bool Run(AktionsTyp typ, int pEtage, Action step, Action? rueckweg = null)
    {
        if (m_isRunning)
        {
            step();
            return true;
        }

        Aktion? aktion = null;
        var isStored = TryStore(() =>
        {
            var (before, heizkreise) = (Haus.TakeSnapshot(pEtage), Haus.Heizkreise.Keys.ToList());
            step();
            NoteErfasst(pEtage);
            var after = Haus.TakeSnapshot(pEtage);
            aktion = new Aktion(typ, before.Without(after), after.Without(before), [.. Haus.Heizkreise.Keys.Except(heizkreise)], rueckweg);
        });
        if (isStored && !aktion!.IsEmpty)
        {
            m_aktionen.TryAdd(pEtage, []);
            m_aktionen[pEtage].Push(aktion);
            RoomManager.Instance.OnStepsChanged();
        }

        return isStored;
    }

    /// <summary>Takes back the newest step of a storey. What was entered since stays.</summary>
    public void Undo(int pEtage)
    {
        if (m_isRunning || !HasUndoAktion(pEtage))
            return;

        var aktion = m_aktionen[pEtage].Peek();
        if (aktion.NeueRaeume.Any(raum => Haus.AlleRaeume.GetValueOrDefault(raum) is { Aufstellraum: true }))
        {
            Hinweise.ShowAufstellraum();
            return;
        }

        var isStored = TryStore(() =>
        {
            if (aktion.Rueckweg is { } rueckweg)
                rueckweg();
            else
                Haus.Restore(pEtage, aktion.Before, aktion.After);
            foreach (var heizkreis in aktion.NeueHeizkreise)
                RemoveUnused(heizkreis);
            NoteErfasst(pEtage);
        });
        if (!isStored)
            return;

        m_aktionen[pEtage].Pop();
        RoomManager.Instance.OnUndone();
    }

    /// <summary>A change that nobody takes back, also stored whole or not at all.</summary>
    internal bool TryStore(Action step)
    {
        m_isRunning = true;
        try
        {
            Haus.Store(step);
            return true;
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error($"Fehler in UndoManager: {ex.Message}");
            MessageManager.ShowToast(new I18n_String(
                "Der Schritt ließ sich nicht speichern. Es bleibt alles, wie es war.",
                "The step could not be stored. Everything stays as it was.").Current, shortDuration: false);
            return false;
        }
        finally
        {
            m_isRunning = false;
        }
    }

    private static void RemoveUnused(Guid uuid)
    {
        if (Haus.Heizkreise.Count > 1 && Haus.Heizkreise.GetValueOrDefault(uuid) is { Heizungen.Count: 0, Raeume.Count: 0 } heizkreis && !heizkreis.Delete())
            throw new SqliteException("A heating circuit could not be deleted.");
    }

    private static void NoteErfasst(int etage)
    {
        if (Haus.getGeschoss(etage) is { } geschoss)
            geschoss.GrundrissErfasst = geschoss.Raeume.Count > 0;
    }
}
