using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Marrowvale.Desktop.Startup;

/// <summary>Turns the system's requests to end the process into an ordinary quit, which saves first.</summary>
internal sealed class QuitSignals : IDisposable
{
    private readonly PosixSignalRegistration[] _registrations;
    private readonly ManualResetEventSlim _over = new();
    private volatile bool _received;

    public QuitSignals()
    {
        _registrations =
        [
            .. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(signal =>
                PosixSignalRegistration.Create(signal, OnSignal)
            ),
        ];
        if (OperatingSystem.IsWindows())
        {
            SystemEvents.SessionEnding += OnSessionEnding;
        }
    }

    public bool Received => _received;

    /// <summary>Comes last, when all is saved.</summary>
    public void Dispose()
    {
        _over.Set();
        if (OperatingSystem.IsWindows())
        {
            SystemEvents.SessionEnding -= OnSessionEnding;
        }
        Array.ForEach(_registrations, registration => registration.Dispose());
    }

    private void OnSignal(PosixSignalContext signal)
    {
        // Someone who presses Ctrl-C again has a game that hangs. Other signals may well come in pairs, as at a logout.
        signal.Cancel = !_received || signal.Signal != PosixSignal.SIGINT;
        _received = true;
    }

    // Windows sends a program without a console no signal, and may end it as soon as this returns.
    private void OnSessionEnding(object sender, SessionEndingEventArgs ending)
    {
        _received = true;
        _over.Wait();
    }
}
