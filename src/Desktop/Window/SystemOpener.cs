using static SDL.SDL3;

namespace Marrowvale.Desktop.Window;

/// <summary>Opens an address with the family's own browser or mail program; SDL passes it as one argument.</summary>
internal sealed class SystemOpener : IAddressOpener
{
    public void Open(Uri address)
    {
        if (!SDL_OpenURL(address.AbsoluteUri))
        {
            EngineLog.Warning($"Could not open {address}: {SDL_GetError()}");
        }
    }
}
