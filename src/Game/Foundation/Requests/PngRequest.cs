/*
 * Run sends a GET for the url, and Completed decodes the body in Data into the texture that
 * GetTexture returns until Reset drops it.
 */
namespace Tumbocraft.Services.Utils;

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
        // A body that does not decode throws here, so Www is let go only after a success.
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
