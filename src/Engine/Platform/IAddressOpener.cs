namespace Marrowvale.Engine.Platform;

/// <summary>Hands an address that has been checked to the system's browser or mail program.</summary>
public interface IAddressOpener
{
    void Open(Uri address);
}
