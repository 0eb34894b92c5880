using System.Text;

namespace Marrowvale.Engine.Web;

/// <summary>What a transport brings back: the server's answer, or the reason why there is none.</summary>
public sealed record WebAnswer(int Status, byte[] Body)
{
    public WebAnswer(int status, string text = "")
        : this(status, Encoding.UTF8.GetBytes(text)) { }

    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    public string? Failure { get; private init; }

    public static WebAnswer Failed(string reason) => new(0) { Failure = reason };
}
