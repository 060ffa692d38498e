using System.Runtime.InteropServices;

namespace Pelvora.Core;

/// <summary>Windows: the credential manager of the signed-in user.</summary>
internal sealed partial class WindowsCredentials : ICredentialStore
{
    private const int Generic = 1;
    private const int LocalMachine = 2;

    public Task<string?> ReadAsync(string key) => Task.Run(() => Read("Pelvora/" + key));

    public Task<bool> WriteAsync(string key, string value) => Task.Run(() => Write("Pelvora/" + key, value));

    private static string? Read(string target)
    {
        if (!CredRead(target, Generic, 0, out var found))
            return null;
        try
        {
            var credential = Marshal.PtrToStructure<Credential>(found);
            return Marshal.PtrToStringUni(credential.Blob, credential.BlobSize / 2);
        }
        finally
        {
            CredFree(found);
        }
    }

    private static bool Write(string target, string value)
    {
        if (value.Length == 0)
            return CredDelete(target, Generic, 0) || Read(target) is null;

        var name = Marshal.StringToCoTaskMemUni(target);
        var blob = Marshal.StringToCoTaskMemUni(value);
        try
        {
            var credential = new Credential
            {
                Type = Generic,
                TargetName = name,
                Blob = blob,
                BlobSize = value.Length * 2,
                Persist = LocalMachine,
            };
            return CredWrite(ref credential, 0);
        }
        finally
        {
            Marshal.ZeroFreeCoTaskMemUnicode(blob);
            Marshal.FreeCoTaskMem(name);
        }
    }

    [LibraryImport("advapi32", EntryPoint = "CredReadW", StringMarshalling = StringMarshalling.Utf16, SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CredRead(string target, int type, int flags, out nint credential);

    [LibraryImport("advapi32", EntryPoint = "CredWriteW", SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CredWrite(ref Credential credential, int flags);

    [LibraryImport("advapi32", EntryPoint = "CredDeleteW", StringMarshalling = StringMarshalling.Utf16, SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CredDelete(string target, int type, int flags);

    [LibraryImport("advapi32")]
    private static partial void CredFree(nint credential);

    [StructLayout(LayoutKind.Sequential)]
    private struct Credential
    {
        public int Flags;
        public int Type;
        public nint TargetName;
        public nint Comment;
        public long LastWritten;
        public int BlobSize;
        public nint Blob;
        public int Persist;
        public int AttributeCount;
        public nint Attributes;
        public nint TargetAlias;
        public nint UserName;
    }
}
