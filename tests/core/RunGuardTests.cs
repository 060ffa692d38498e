/*
 * Checks that one data folder is held by one guard at a time, and that command lines asking only
 * for help or written wrongly end in a status code. RunGuard.Take returns null when another guard
 * holds the folder; the holder listens, and a later start reaches it through CallRunningProgram.
 */
using Xunit;

namespace Pelvora.Tests.Core;

public sealed class RunGuardTests : IDisposable
{
    private readonly TestFolder m_folder = new();

    public void Dispose() => m_folder.Dispose();

    [Fact]
    public async Task ASecondStartCallsTheFirstOneAndLeavesItTheFolder()
    {
        var called = new TaskCompletionSource();
        using (var first = RunGuard.Take(m_folder.Path)!)
        {
            // The task is dropped so that listening goes on beside the test; the completion source
            // makes the call awaitable.
            _ = first.ListenAsync(called.SetResult);
            Assert.Null(RunGuard.Take(m_folder.Path));
            Assert.True(RunGuard.CallRunningProgram(m_folder.Path));
            await called.Task.WaitAsync(TimeSpan.FromSeconds(30), TestContext.Current.CancellationToken);
        }

        using var next = RunGuard.Take(m_folder.Path);
        Assert.NotNull(next);
    }

    [Fact]
    public async Task AFolderOutOfReachIsNotHeldByAnotherProgramAndIsTakenOnceItIsThere()
    {
        var drive = Path.Combine(m_folder.Path, "drive");
        // A file where the parent directory should be keeps the folder from being made, yet Take
        // returns a guard, since null would mean "already held".
        File.WriteAllText(drive, "");
        var folder = Path.Combine(drive, "Pelvora");
        using var first = RunGuard.Take(folder);
        Assert.NotNull(first);
        _ = first.ListenAsync(() => { });

        File.Delete(drive);
        Directory.CreateDirectory(folder);
        var called = new TaskCompletionSource();
        using (var second = RunGuard.Take(folder)!)
        {
            _ = second.ListenAsync(called.SetResult);
            // The first guard got no lock while the folder was missing, so the second holds it
            // until its block ends.
            Assert.False(first.TryLock());
            Assert.True(RunGuard.CallRunningProgram(folder));
            await called.Task.WaitAsync(TimeSpan.FromSeconds(30), TestContext.Current.CancellationToken);
        }

        Assert.True(first.TryLock());
        Assert.Null(RunGuard.Take(folder));
    }

    [Theory]
    [InlineData(0, "--help")]
    [InlineData(2, "--dta", "folder")]
    [InlineData(2, "--data")]
    public void WhatIsAskedWronglyOpensNoWindow(int status, params string[] arguments) => Assert.Equal(status, Program.Main(arguments));
}
