using System.Diagnostics;

namespace Marrowvale.Desktop.Media;

/// <summary>A program whose output is read to its end. Every wait is bounded, and disposing ends the program.</summary>
internal sealed class ChildProgram : IAsyncDisposable
{
    private readonly Process _process;
    private readonly Task<string> _complaint;
    private readonly TimeSpan _patience;
    private readonly CancellationToken _stop;

    public ChildProgram(string path, IEnumerable<string> arguments, TimeSpan patience, CancellationToken stop)
    {
        _patience = patience;
        _stop = stop;
        _process = Process.Start(
            new ProcessStartInfo(path, arguments)
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                CreateNoWindow = true,
            }
        )!;
        _complaint = FirstLineAsync(_process.StandardError);
    }

    /// <summary>Fills the buffer; it gives less only where the output ends.</summary>
    public Task<int> ReadAsync(Memory<byte> buffer) =>
        _process
            .StandardOutput.BaseStream.ReadAtLeastAsync(buffer, buffer.Length, throwOnEndOfStream: false)
            .AsTask()
            .WaitAsync(_patience, _stop);

    /// <exception cref="IOException">The program failed.</exception>
    public async Task ExpectSuccessAsync()
    {
        await _process.WaitForExitAsync(_stop).WaitAsync(_patience, _stop);
        if (_process.ExitCode != 0)
        {
            var name = Path.GetFileName(_process.StartInfo.FileName);
            throw new IOException($"{name} failed. {await _complaint.WaitAsync(_patience, _stop)}");
        }
    }

    public async ValueTask DisposeAsync()
    {
        _process.Kill(entireProcessTree: true);
        await _process.WaitForExitAsync();
        _process.Dispose();
    }

    private static async Task<string> FirstLineAsync(StreamReader errors)
    {
        var first = await errors.ReadLineAsync();
        // A program stands still when its error pipe is full.
        await errors.BaseStream.CopyToAsync(Stream.Null);
        return first ?? "";
    }
}
