using System.ComponentModel;
using System.Diagnostics;

namespace Marrowvale.Workbench.Media;

/// <summary>Runs a program as a filter from bytes to bytes.</summary>
internal static class OutsideProgram
{
    /// <summary>With these, the same input gives the same file, so making the media again changes only what has changed.</summary>
    public const string Repeatable = "-fflags +bitexact -flags +bitexact -map_metadata -1";

    public static byte[] Run(string program, IEnumerable<string> arguments, Action<Stream>? feed = null)
    {
        using var process = Start(program, arguments);
        var output = new MemoryStream();
        var reading = process.StandardOutput.BaseStream.CopyToAsync(output);
        using (var input = process.StandardInput.BaseStream)
        {
            feed?.Invoke(input);
        }
        reading.Wait();
        process.WaitForExit();
        return process.ExitCode == 0 ? output.ToArray() : throw new WorkbenchException($"{program} failed.");
    }

    private static Process Start(string program, IEnumerable<string> arguments)
    {
        try
        {
            return Process.Start(
                new ProcessStartInfo(program, arguments) { RedirectStandardInput = true, RedirectStandardOutput = true }
            )!;
        }
        catch (Win32Exception)
        {
            throw new WorkbenchException($"{program} is not installed.");
        }
    }
}
