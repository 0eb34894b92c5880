using Marrowvale.Desktop.Media;

namespace Marrowvale.Desktop.Tests.Media;

/// <summary>A world with the real ffmpeg and browser. It fails a test that leaves a process or a file behind.</summary>
internal sealed class MediaWorld : TestWorld
{
    private readonly MediaPrograms _programs;

    public MediaWorld(double patienceSeconds = 60) =>
        _programs = new MediaPrograms { Patience = TimeSpan.FromSeconds(patienceSeconds) };

    /// <summary>Steps in real time, since the other programs follow the real clock.</summary>
    public void StepUntil(Func<bool> condition) =>
        RealTime.Until(
            () =>
            {
                Step();
                return condition();
            },
            () => $"Waited in vain.\n{string.Join('\n', Logged)}"
        );

    /// <summary>Puts a shell script in a program's place; with none, the program is missing.</summary>
    public void Replace(string program, string? script)
    {
        var path = Path.Combine(DataFolder, program);
        LocalConfig.Set(program, path);
        if (script != null && !OperatingSystem.IsWindows())
        {
            File.WriteAllText(path, $"#!/bin/sh\n{script}\n");
            File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        }
    }

    public override void Dispose()
    {
        _programs.Dispose();
        RealTime.Until(() => RunningGame.ProcessesUsing(DataFolder).Count == 0);
        var scratch = new DirectoryInfo(Path.Combine(DataFolder, "scratch"));
        Assert.Empty(scratch.Exists ? scratch.GetFileSystemInfos() : []);
        base.Dispose();
    }
}
