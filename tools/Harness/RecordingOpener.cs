namespace Marrowvale.Harness;

/// <summary>Notes the addresses that would have opened outside the game.</summary>
internal sealed class RecordingOpener(List<string> opened) : IAddressOpener
{
    public void Open(Uri address) => opened.Add(address.OriginalString);
}
