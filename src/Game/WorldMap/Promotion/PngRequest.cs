using Library = Tumbocraft.Services.Utils;

namespace Marrowvale.Game.WorldMap;

/// <summary>The library's request for a picture, with the configured number of tries.</summary>
public class PngRequest : Library.PngRequest
{
    public PngRequest(string url, string name)
        : base(url, name) => Tries = ServerRequest.ConfiguredTries;
}
