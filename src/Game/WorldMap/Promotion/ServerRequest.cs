using Tumbocraft.Services.Bindings;
using Library = Tumbocraft.Services.Utils;

namespace Marrowvale.Game.WorldMap;

/// <summary>The library's request, with as many tries as the remote configuration allows.</summary>
public class ServerRequest : Library.ServerRequest
{
    private const int MostTries = 5;

    public ServerRequest() => Tries = ConfiguredTries;

    internal static int ConfiguredTries =>
        Maths.Clamp(RemoteConfig.instance.GetIntUnreliable("RequestRetryTimes"), 0, MostTries);
}
