using System.Text;

namespace Tumbocraft.Services.Utils;

/// <summary>How far a request has come. One that waits for another try is back at the start.</summary>
public enum ServerRequestState
{
    Initial = 0,
    Completed = 1,
    Error = 2,
}

/// <summary>How often and how soon a failed request is tried again.</summary>
public static class ServerRequestConstant
{
    public const int DefaultTries = 4;
    public const int defaultRetryWait = 3;
}

/// <summary>One exchange with a server, and the tries it has left.</summary>
public class ServerRequest
{
    public WebCall? Www;
    public byte[]? Data;
    public ServerRequestState State;

    /// <summary>The tries that may follow a failed one.</summary>
    public int Tries = ServerRequestConstant.DefaultTries;

    /// <summary>In seconds.</summary>
    public int RetryWait = ServerRequestConstant.defaultRetryWait;

    /// <summary>Whether to take the body of an exchange that reports an error.</summary>
    public virtual bool HandleError() => false;

    public virtual void SetData(byte[]? bytes) =>
        Data = bytes is { Length: > 0 } ? bytes : throw new InvalidDataException("Empty data received");

    public byte[]? GetData() => Data;

    /// <summary>Makes sense of the body, and throws if it cannot.</summary>
    public virtual void Completed() { }

    /// <summary>Starts the exchange; false if there was no need for one.</summary>
    public virtual bool Run() => true;

    public virtual void Reset()
    {
        Data = null;
        State = ServerRequestState.Initial;
    }
}

/// <summary>Posts a record and reads one back. Each version of the answer is asked for only once on a device.</summary>
public class JsonRequest<T>(string url, string json, string version) : ServerRequest
    where T : class, new()
{
    private readonly string m_Url = url;
    private readonly string m_IniJson = json;
    private readonly string m_Version = version;
    private T? m_T;
    private string m_Json = "";

    private string CacheKey => $"Json_{typeof(T).Name}_{m_Version}";

    public T? GetObject() => m_T;

    public string GetJson() => m_Json;

    public string GetCached() => StoredSettings.Game.GetText(CacheKey);

    public void SaveCache(string text)
    {
        StoredSettings.Game.SetText(CacheKey, text);
        StoredSettings.Game.Save();
    }

    public override bool Run()
    {
        if (GetCached() is { Length: > 0 } cached)
        {
            Data = Encoding.ASCII.GetBytes(cached);
            State = ServerRequestState.Completed;
            Completed();
            return false;
        }

        Www = WebCall.PostForm(m_Url, [new("text", m_IniJson)]).Send();
        return true;
    }

    public override void Completed()
    {
        var text = Encoding.ASCII.GetString(Data!);
        m_T = RecordJson.Read<T>(text);
        m_Json = text;
        SaveCache(text);
    }

    public override void Reset()
    {
        base.Reset();
        m_T = null;
        m_Json = "";
    }
}

/// <summary>Fetches a picture that is to be stored under a name.</summary>
public class PngRequest(string url, string name) : ServerRequest
{
    private readonly string m_Url = url;
    private readonly string m_Name = name;
    private PixelTexture? m_Texture;

    public string GetName() => m_Name;

    public PixelTexture? GetTexture() => m_Texture;

    public override bool Run()
    {
        Www = WebCall.Get(m_Url).Send();
        return true;
    }

    public override void Completed()
    {
        m_Texture = PixelTexture.Decode(Data) ?? throw new InvalidDataException("Cant load image " + m_Url);
        Www = null;
    }

    public override void Reset()
    {
        base.Reset();
        m_Texture = null;
    }

    public override string ToString() => $"Png file {m_Url} {m_Name}";
}
