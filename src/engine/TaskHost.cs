namespace Pelvora.Engine;

/// <summary>
/// Starts the tasks of one owner (a screen, a panel, the program) and ends them with it. Their first part runs inside
/// the call; what they throw is reported once, with the words they were started with.
/// </summary>
public sealed class TaskHost : IDisposable
{
    private readonly List<TaskRun> m_running = [];
    private bool m_isDisposed;

    /// <summary>Told what failed: the words of <see cref="Start"/> and the error. Set once by the program.</summary>
    public static Action<string, Exception> OnError { get; set; } = (_, _) => { };

    public int RunningCount => m_running.Count;

    /// <param name="operation">What is being done, for the log: "loading a project".</param>
    /// <param name="work">The task; it gives its token to everything it awaits.</param>
    /// <param name="always">Runs at the end whatever happens: releases locks and indicators.</param>
    public TaskRun Start(string operation, Func<CancellationToken, Task> work, Action? always = null)
    {
        var run = new TaskRun();
        if (m_isDisposed)
        {
            run.IsRunning = false;
            always?.Invoke();
            return run;
        }

        m_running.Add(run);
        run.Completion = RunAsync(run, operation, work, always);
        return run;
    }

    public void StopAll()
    {
        foreach (var run in m_running.ToArray())
            run.Stop();
    }

    /// <summary>Ends what runs; nothing starts any more.</summary>
    public void Dispose()
    {
        m_isDisposed = true;
        StopAll();
    }

    private async Task RunAsync(TaskRun run, string operation, Func<CancellationToken, Task> work, Action? always)
    {
        try
        {
            await work(run.Token);
        }
        catch (OperationCanceledException) when (run.Token.IsCancellationRequested)
        {
            // Stopped by its owner: nothing to report.
        }
        catch (Exception ex)
        {
            OnError(operation, ex);
        }
        finally
        {
            m_running.Remove(run);
            run.IsRunning = false;
            always?.Invoke();
        }
    }
}

/// <summary>One started task.</summary>
public sealed class TaskRun
{
    private readonly CancellationTokenSource m_cancel = new();

    public bool IsRunning { get; internal set; } = true;

    /// <summary>Ends when the task has ended, and never fails: errors went to the log.</summary>
    public Task Completion { get; internal set; } = Task.CompletedTask;

    internal CancellationToken Token => m_cancel.Token;

    public void Stop() => m_cancel.Cancel();
}
