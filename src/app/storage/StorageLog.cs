/*
 * Passes each text unchanged to the Trace listeners, so the output doesn't show its level.
 */
using System.Diagnostics;

namespace Pelvora.Storage;

internal static class StorageLog
{
    public static void Error(string text) => Trace.WriteLine(text);

    public static void Warning(string text) => Trace.WriteLine(text);

    public static void Info(string text) => Trace.WriteLine(text);
}
