using Pelvora.KVARONativeLib;
using Archive = System.IO.Compression.ZipFile;

namespace Pelvora.Ui;

/// <summary>Unpacks zip archives.</summary>
public static class ZipFile
{
    /// <summary>Makes the folder and replaces what has the same names in it. An entry that would lie outside ends the unpacking; what came before it stays.</summary>
    public static bool UnZip(string targetFolder, byte[] archive)
    {
        try
        {
            Archive.ExtractToDirectory(new MemoryStream(archive), targetFolder, overwriteFiles: true);
            return true;
        }
        catch (Exception ex) when (ex is IOException or InvalidDataException or UnauthorizedAccessException or NotSupportedException or ArgumentException)
        {
            Logger.Instance.Log_Error("Fehler beim Entpacken: " + ex.Message);
            return false;
        }
    }
}
