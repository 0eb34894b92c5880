using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Marrowvale.Services.Hosting;

/// <summary>One answer, ready to send.</summary>
internal sealed record Reply(string ContentType, byte[] Body)
{
    public int Status { get; init; } = StatusCodes.Status200OK;

    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    public static Reply Done => Json(new { Message = "OK" });

    /// <summary>Keys keep their letter case, and the text is pure ASCII, which the studio's client relies on.</summary>
    public static Reply Json(object record) => new("application/json", JsonSerializer.SerializeToUtf8Bytes(record));

    public static Reply Html(string page) => new("text/html; charset=utf-8", Encoding.UTF8.GetBytes(page));

    public async Task WriteTo(HttpResponse response)
    {
        response.StatusCode = Status;
        response.ContentType = ContentType;
        response.ContentLength = Body.Length;
        foreach (var (name, value) in Headers)
        {
            response.Headers[name] = value;
        }
        await response.Body.WriteAsync(Body);
    }
}
