using System.Runtime.InteropServices;

namespace Marrowvale.Desktop.Startup;

/// <summary>Turns the system's requests to end the process into an ordinary quit, which saves first.</summary>
internal sealed class QuitSignals : IDisposable
{
    private readonly PosixSignalRegistration[] _registrations;
    private volatile bool _received;

    public QuitSignals() =>
        _registrations = [
            .. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(signal =>
                PosixSignalRegistration.Create(signal, OnSignal)
            ),
        ];

    public bool Received => _received;

    public void Dispose() => Array.ForEach(_registrations, registration => registration.Dispose());

    private void OnSignal(PosixSignalContext signal)
    {
        // Someone who presses Ctrl-C again has a game that hangs. Other signals may well come in pairs, as at a logout.
        signal.Cancel = !_received || signal.Signal != PosixSignal.SIGINT;
        _received = true;
    }
}
