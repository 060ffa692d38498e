namespace Pelvora.Core;

/// <summary>A list of actions that components may leave with it. Nothing runs them yet.</summary>
public sealed class GameLoop : GenericSingletonClass<GameLoop>
{
    public List<Action> actionList { get; } = [];

    public void append(Action action) => actionList.Add(action);

    public void remove(Action action) => actionList.Remove(action);

    public void removeAll() => actionList.Clear();

    public void startTimer()
    {
        // Time comes from the FrameClock.
    }

    public string stopTimer() => "";
}
