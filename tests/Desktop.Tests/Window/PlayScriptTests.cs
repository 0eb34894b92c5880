using System.Diagnostics;
using System.Runtime.Versioning;

namespace Marrowvale.Desktop.Tests.Window;

/// <summary>The ./play script in a project of its own, with programs that only note how they were called.</summary>
[UnsupportedOSPlatform("windows")]
public sealed class PlayScriptTests : IDisposable
{
    private const string Game = "dotnet artifacts/bin/Desktop/release/Marrowvale.Desktop.dll --fullscreen";

    private readonly string _project = Directory.CreateTempSubdirectory("marrowvale-").FullName;

    public PlayScriptTests()
    {
        Directory.CreateDirectory(PathOf("src/Desktop"));
        Directory.CreateDirectory(PathOf("tools"));
        File.WriteAllText(PathOf("global.json"), "{}");
        File.WriteAllText(PathOf("Directory.Build.props"), "<Project />");
        foreach (var script in (string[])["play", "tools/prerequisites.sh"])
        {
            File.Copy(Path.Combine(AppContext.BaseDirectory, "Scripts", script), PathOf(script));
        }
        Replace("dotnet", "true");
        Replace("apt-get", "true");
        Replace("sudo", "\"$@\"");
        Replace("dpkg-query", "[[ $* == *chromium* ]] || echo 'ii '");
    }

    [Fact]
    public void It_says_at_once_that_it_builds_and_builds_only_after_a_change()
    {
        Assert.StartsWith("Building the game.", Play());
        Assert.Equal(["dotnet build src/Desktop --configuration Release --verbosity quiet", Game], Calls());

        Assert.Equal("", Play());
        Assert.Equal([Game], Calls());

        ChangeSource();
        Play();
        Assert.Equal(2, Calls().Length);
    }

    [Fact]
    public void A_build_that_fails_is_shown_and_tried_again()
    {
        Replace("dotnet", "[[ $1 != build ]] || { echo 'Broken.'; exit 1; }");
        Assert.Contains("Broken.", Play());
        Assert.Contains("Broken.", Play());
        Assert.DoesNotContain(Game, Calls());
    }

    [Fact]
    public void It_asks_only_someone_at_a_terminal_for_optional_packages_and_remembers_a_no()
    {
        Assert.Matches("chromium +tracing letters", Play());

        ChangeSource();
        Assert.Contains("Install them now?", PlayAtTerminal(answer: "n"));
        ChangeSource();
        Assert.DoesNotContain("chromium", PlayAtTerminal(answer: "y"));
        Assert.DoesNotContain(Calls(), call => call.StartsWith("apt-get"));

        Directory.Delete(PathOf("artifacts"), recursive: true);
        PlayAtTerminal(answer: "y");
        Assert.Contains(
            Calls(),
            call => call.StartsWith("apt-get satisfy") && call.Contains(" chromium|chromium-browser|")
        );
    }

    public void Dispose() => Directory.Delete(_project, recursive: true);

    private string PathOf(string file) => Path.Combine(_project, file);

    private void ChangeSource() => File.WriteAllText(PathOf($"src/Desktop/{Path.GetRandomFileName()}.cs"), "");

    private void Replace(string program, string body)
    {
        var path = PathOf($"programs/{program}");
        Directory.CreateDirectory(PathOf("programs"));
        File.WriteAllText(
            path,
            $"""
            #!/usr/bin/env bash
            echo "{program} $*" >>'{PathOf("calls")}'
            {body}
            """
        );
        File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>What was built, installed or started since the last look.</summary>
    private string[] Calls()
    {
        var calls = File.ReadAllText(PathOf("calls")).Replace(_project + "/", "");
        File.Delete(PathOf("calls"));
        return
        [
            .. calls
                .Split('\n', StringSplitOptions.RemoveEmptyEntries)
                .Where(call => !call.StartsWith("dpkg-query") && call != "dotnet --version"),
        ];
    }

    private string Play() => Run("bash", [PathOf("play"), "--fullscreen"], "");

    private string PlayAtTerminal(string answer) =>
        Run("script", ["--quiet", "--command", $"bash '{PathOf("play")}'", "/dev/null"], answer + "\n");

    private string Run(string program, string[] arguments, string input)
    {
        var start = new ProcessStartInfo("bash", ["-c", "exec \"$@\" 2>&1", "bash", program, .. arguments])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        };
        start.Environment["PATH"] = $"{PathOf("programs")}:{start.Environment["PATH"]}";
        using var process = Process.Start(start)!;
        process.StandardInput.Write(input);
        process.StandardInput.Close();
        return process.StandardOutput.ReadToEnd();
    }
}
