/*
 * Run answers from the text stored on the device if there is any, and otherwise posts the record
 * as a form field. Completed parses the body in Data, whether stored or received, and stores its
 * text for later runs.
 */
using System.Text;

namespace Tumbocraft.Services.Utils;

/// <summary>Posts a record and reads one back. Each version of the answer is asked for only once on a device.</summary>
public class JsonRequest<T>(string url, string json, string version) : ServerRequest
    where T : class, new()
{
    private readonly string m_Url = url;
    private readonly string m_IniJson = json;
    private readonly string m_Version = version;
    private T? m_T;
    private string m_Json = "";

    /// <summary>
    /// The url and the posted record are not part of the key: a type Foo with version 3 gives
    /// Json_Foo_3 whatever is sent.
    /// </summary>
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
            // Nothing is sent on this path, so the state is set and the body parsed here.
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
        // Parsing comes before saving, so text that makes it throw is not stored.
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
