using System.IO.Compression;
using Xunit;
using ZipFile = Pelvora.Ui.ZipFile;

namespace Pelvora.Tests.Ui;

public sealed class ZipFileTests : IDisposable
{
    private readonly TestFolder m_folder = new();

    private string Target => Path.Combine(m_folder.Path, "inside");

    public void Dispose() => m_folder.Dispose();

    [Fact]
    public void FoldersAndFilesAreUnpackedOverOlderOnes()
    {
        Assert.True(ZipFile.UnZip(Target, Zip(("a.txt", "a much longer old text"))));
        Assert.True(ZipFile.UnZip(Target, Zip(("leer/", ""), ("a.txt", "new"), ("Pläne/EG/grundriss.txt", "EG"))));

        Assert.Equal("new", File.ReadAllText(Path.Combine(Target, "a.txt")));
        Assert.Equal("EG", File.ReadAllText(Path.Combine(Target, "Pläne", "EG", "grundriss.txt")));
        Assert.True(Directory.Exists(Path.Combine(Target, "leer")));
    }

    [Theory]
    [InlineData("../x")]
    [InlineData("a/../../x")]
    [InlineData("../inside-too/x")]
    [InlineData("/tmp/pelvora-unzip-x")]
    public void NothingIsWrittenOutsideTheFolder(string name)
    {
        Assert.False(ZipFile.UnZip(Target, Zip(("first.txt", "1"), (name, "x"), ("last.txt", "2"))));
        Assert.Equal([Path.Combine(Target, "first.txt")], Directory.GetFiles(m_folder.Path, "*", SearchOption.AllDirectories));
        Assert.False(File.Exists("/tmp/pelvora-unzip-x"));
    }

    [Fact]
    public void WhatIsNoArchiveIsRefused() => Assert.False(ZipFile.UnZip(Target, "PK, but not a zip"u8.ToArray()));

    private static byte[] Zip(params (string Name, string Text)[] entries)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (name, text) in entries)
            {
                using var entry = new StreamWriter(zip.CreateEntry(name).Open());
                entry.Write(text);
            }
        }

        return bytes.ToArray();
    }
}
