namespace Marrowvale.Engine.Web;

/// <summary>Carries a call to a server and its answer back.</summary>
public interface IWebTransport
{
    /// <summary>A failed exchange is an answer too: see <see cref="WebAnswer.Failed" />.</summary>
    Task<WebAnswer> SendAsync(WebCall call, Uri address);
}
