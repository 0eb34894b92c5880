using Library = Tumbocraft.Services.Utils;

namespace Marrowvale.Game.WorldMap;

/// <summary>The library's request for a record, with the configured number of tries.</summary>
public class JsonRequest<T> : Library.JsonRequest<T>
    where T : class, new()
{
    public JsonRequest()
        : this("", "", "") { }

    public JsonRequest(string url, string json, string version)
        : base(url, json, version) => Tries = ServerRequest.ConfiguredTries;
}
