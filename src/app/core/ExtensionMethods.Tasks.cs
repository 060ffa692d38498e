using Pelvora.Engine;

namespace Pelvora.Core;

// Tasks whose starter wants to hear of their errors, and lists from dictionaries.
public static partial class ExtensionMethods
{
    /// <summary>Runs the task on the host. The callback hears its error, or null; never anything when it is stopped.</summary>
    public static TaskRun StartThrowingCoroutine(this TaskHost host, Func<CancellationToken, Task> routine, Action<Exception?> callback) =>
        host.Start("running " + routine.Method.Name, cancel => RunThrowingIterator(routine, callback, cancel));

    public static async Task RunThrowingIterator(
        Func<CancellationToken, Task> routine, Action<Exception?> callback, CancellationToken cancel)
    {
        Exception? error = null;
        try
        {
            await routine(cancel);
        }
        catch (Exception ex) when (!cancel.IsCancellationRequested)
        {
            error = ex;
        }

        cancel.ThrowIfCancellationRequested();
        callback(error);
    }

    public static List<TKey> ToKeyList<TKey, TValue>(this Dictionary<TKey, TValue> dictionary)
        where TKey : notnull => [.. dictionary.Keys];

    public static List<TValue> ToValueList<TKey, TValue>(this Dictionary<TKey, TValue> dictionary)
        where TKey : notnull => [.. dictionary.Values];
}
