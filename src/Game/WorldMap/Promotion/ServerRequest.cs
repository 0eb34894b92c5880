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

/// <summary>The library's request for a record, with the configured number of tries.</summary>
public class JsonRequest<T> : Library.JsonRequest<T>
    where T : class, new()
{
    public JsonRequest()
        : this("", "", "") { }

    public JsonRequest(string url, string json, string version)
        : base(url, json, version) => Tries = ServerRequest.ConfiguredTries;
}

/// <summary>The library's request for a picture, with the configured number of tries.</summary>
public class PngRequest : Library.PngRequest
{
    public PngRequest(string url, string name)
        : base(url, name) => Tries = ServerRequest.ConfiguredTries;
}

/// <summary>The library's download as the game uses it: with its own requests, and plain lines in the engine's log.</summary>
public class UniversalServerAdverts<T>(string prefsKey) : Library.UniversalServerAdverts<T>(prefsKey)
    where T : class, new()
{
    private const string Rule = "---------------------------";

    public override string GetPersistentPath() => "";

    public override PixelTexture? LoadPersistentImage(string path) =>
        UniversalServerNegotiator.LoadPersistentImage(path);

    public override void AddPngRequest(string url, string name)
    {
        EngineLog.Info($"{Rule}png {url} {name}");
        Add(new PngRequest(url, name));
    }

    public override void SaveFileFrom64(string path, string text, string name)
    {
        EngineLog.Info($"{Rule}binary {name}");
        base.SaveFileFrom64(path, text, name);
    }

    /// <summary>Stores a picture that ships with the game; false if there is none.</summary>
    public bool SaveFileFromResources(string path, string resourcePath, string name)
    {
        if (Catalog.Load<PixelTexture>(resourcePath + name) is not { } texture)
        {
            return false;
        }

        EngineLog.Info($"{Rule}resources {name}");
        SaveFile(path, texture.ToPng(), name + Png);
        return true;
    }

    protected override void Report(LogSeverity? severity, string line) => EngineLog.Info(line);

    protected override void ReportFailure(Exception failure) => EngineLog.Info(failure.Message);
}
