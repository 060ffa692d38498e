/*
 * Measures the time from a tap to the first frame drawn after it, for each form and for a tab with
 * many rooms. Run shows the forms page under a FrameCounter, and MeasureAsync walks through the
 * forms as a user would. OpenAsync repeats one form, TapAsync times a single tap, and BackAsync
 * leaves the form again. The limits are printed beside the times and do not stop the run.
 */
using Avalonia.Controls;
using Avalonia.Interactivity;
using Avalonia.VisualTree;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

/// <summary>How long after a tap its form is seen, and a tab with many rooms.</summary>
internal sealed class FormsBenchmark : IBenchmark
{
    private const int Raeume = 60;
    private const int Rounds = 10;
    private const int SettleMs = 700;

    /// <summary>
    /// Also serves as a mark: TapAsync compares with it to print each of the tab's times instead of
    /// collecting them.
    /// </summary>
    private static readonly (string Kind, int Limit) s_tab = ("the tab with 60 rooms", 250);

    private readonly FrameCounter m_counter = new();
    /// <summary>
    /// Times of the repeated taps on one form; OpenAsync prints and clears them before the next
    /// form.
    /// </summary>
    private readonly List<double> m_times = [];
    private Control? m_page;

    public string Name => "forms";

    public string Summary => "from the tap to the first picture of each form and of a tab with 60 rooms (needs a display)";

    private static Haus Haus => DataManager.Instance.Current_Haus!;

    /// <summary>
    /// Holds because FormsPage.Create returns the container itself.
    /// </summary>
    private NavigationController Navigation => ((ContainerController)m_page!).NavigationController;

    public void Run(string[] args) => Pelvora.Program.BuildAvaloniaApp().Start((app, arguments) =>
    {
        var done = new CancellationTokenSource();
        m_page = new FormsPage().Create();
        // Adds rooms up to 60; a sample that has as many already stays as it is.
        while (Haus.Erdgeschoss.AssistentRaeume.Count < Raeume)
            Haus.Erdgeschoss.AddRaum("Raum");
        var window = new Window { Content = new Panel { Children = { m_page, m_counter } }, Width = 1280, Height = 800 };
        window.SizeChanged += (_, e) => GUIController.Resize(e.NewSize);
        using var pump = new ClockPump(window, FrameClock.Main);
        window.Show();
        _ = MeasureAsync(done);
        app.Run(done.Token);
    }, args);

    private async Task MeasureAsync(CancellationTokenSource done)
    {
        await Task.Delay(2 * SettleMs);
        var bar = Find<ToggleBarController>(_ => true);
        var raum = Haus.Erdgeschoss.AssistentRaeume[0];
        var kreis = Haus.Heizkreise.Values.Last();

        // As the program does it when the line below the tabs has arrived.
        for (var round = 0; round < 3; round++)
        {
            bar.AnimatedTransition = false;
            await TapAsync(s_tab, round == 0, () => bar.SelectedIdentifier = "Raum");
            bar.SelectedIdentifier = "Gebaeude";
            await Task.Delay(SettleMs);
        }

        bar.SelectedIdentifier = "Raum";
        await OpenAsync("room", () => Tap<AssistentButton>(tile => tile.Value == raum));
        // OpenAsync has closed the room again, so it is opened once more, untimed, to reach the
        // rows of its tables.
        Tap<AssistentButton>(tile => tile.Value == raum);
        await Task.Delay(2 * SettleMs);
        await OpenAsync("component", () => Tap<AssistentTableButton>(row => row.Value is Bauteil_Tervana));
        await OpenAsync("radiator", () => Tap<AssistentTableButton>(row => row.Value is Heizung { IsFussbodenheizung: false }));
        await OpenAsync("floor heating", () => Tap<AssistentTableButton>(row => row.Value is Heizung { IsFussbodenheizung: true }));
        // Leaves the room, so that the bar with the tabs can be used again.
        await BackAsync();
        bar.SelectedIdentifier = "Heizkreis";
        await OpenAsync("circuit", () => Tap<AssistentButton>(tile => tile.Value == kreis));
        Tap<AssistentButton>(tile => tile.Value == kreis);
        await Task.Delay(2 * SettleMs);
        await OpenAsync("manifold", () => Tap<AssistentTableButton>(row => row.Value is Verteiler));
        done.Cancel();
    }

    private async Task OpenAsync(string kind, Action tap)
    {
        for (var round = 0; round < Rounds; round++)
        {
            // The first opening is printed alone with a limit of 300 ms; the other nine are
            // collected against 100 ms.
            await TapAsync((kind, round == 0 ? 300 : 100), round == 0, tap);
            await BackAsync();
        }

        // Of nine sorted times, index 4 is the median.
        if (m_times.Count > 0)
            Console.WriteLine($"{kind} again: {m_times.Order().ElementAt(m_times.Count / 2):0} ms, at most {m_times.Max():0} ms (limit 100 ms)");
        m_times.Clear();
    }

    private async Task TapAsync((string Kind, int Limit) what, bool isFirst, Action tap)
    {
        await Task.Delay(SettleMs);
        // Empties the counter, so that frames from before the tap are gone.
        m_counter.Take();
        var start = FrameCounter.Now;
        tap();
        var handled = FrameCounter.Now;
        double? seen = null;
        while (seen is null)
        {
            await Task.Delay(1);
            // Frames up to the end of the click handler cannot show its result and are dropped.
            // The cast to a nullable makes an empty sequence give null instead of 0, which keeps
            // the loop waiting.
            seen = m_counter.Take().Where(time => time > handled).Select(time => (double?)time).FirstOrDefault();
        }

        // The time counts from before the tap and so includes the handler: start 1000, handled
        // 1040, frame at 1062 gives 62 ms.
        if (isFirst || what == s_tab)
            Console.WriteLine($"{what.Kind}{(isFirst ? ", the first time" : "")}: {seen - start:0} ms (limit {what.Limit} ms)");
        else
            m_times.Add(seen.Value - start);
    }

    private async Task BackAsync()
    {
        await Task.Delay(SettleMs);
        Navigation.Pop(NavigationController.NavAnimation.None);
    }

    /// <summary>
    /// Raises the click event directly, without pointer input.
    /// </summary>
    private void Tap<T>(Func<T, bool> which)
        where T : Button => Find(which).RaiseEvent(new RoutedEventArgs(Button.ClickEvent));

    /// <summary>
    /// Takes the first match that is visible along with its parents, and throws if there is none.
    /// Covered pages may hold similar controls.
    /// </summary>
    private T Find<T>(Func<T, bool> which)
        where T : Control => m_page!.GetVisualDescendants().OfType<T>().First(control => control.IsEffectivelyVisible && which(control));
}
