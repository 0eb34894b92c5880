using Library = Tumbocraft.Services.Utils;

namespace Marrowvale.Game.WorldMap;

/// <summary>The library's runner of requests, with a reader of stored pictures that never fails.</summary>
public class UniversalServerNegotiator : Library.UniversalServerNegotiator
{
    public static PixelTexture? LoadPersistentImage(string path)
    {
        PixelTexture? image = null;
        AdvancedBehaviour_Old.StaticSafeRun(() => image = ReadImage(path));
        return image;
    }
}
