/*
 * Turns an address, a body and headers into a WebCall that the caller still has to send. Text
 * bodies go through WithText, which logs them masked and encodes them as UTF-8, and With copies
 * the caller's headers on. Both also mark the request confidential when they meet a secret. AsJson
 * and With can write the same header, so whichever runs last decides the content type.
 */
using System.Text;
using HeaderTable = System.Collections.Generic.IReadOnlyDictionary<string, string?>;

namespace Marrowvale.Learning.Sdk;

/// <summary>Builds the requests of the publisher's REST services and leaves the sending to the caller.</summary>
public static class BrindleBackend
{
    internal const string AuthorizationHeader = "Authorization";

    /// <summary>The start of every REST address, without a slash at its end.</summary>
    public static string BrindleBackendAddress = "";

    public static WebCall QueryPost(string url, string bodyData, bool isContentTypeReq, HeaderTable? headers) =>
        WithText(HttpMethod.Post, url, bodyData, isContentTypeReq, headers);

    public static WebCall QueryPut(string url, string bodyData, bool isContentTypeReq, HeaderTable? headers) =>
        WithText(HttpMethod.Put, url, bodyData, isContentTypeReq, headers);

    /// <summary>Every GET says that it is JSON, whatever the flag and the caller's headers say.</summary>
    public static WebCall QueryGet(string url, bool isContentTypeReq, HeaderTable? headers)
    {
        Log(url, headers);
        EngineLog.Info(url.Trim());
        // AsJson comes after With so that it overwrites a Content-Type from the caller.
        return WebCall.Get(url.Trim()).With(headers).AsJson();
    }

    /// <inheritdoc cref="QueryGet(string, bool, HeaderTable)" />
    public static WebCall QueryGet(string url, bool isContentTypeReq, HeaderTable? headers, string bodyData) =>
        WithText(HttpMethod.Get, url, bodyData, isContentTypeReq: false, headers).AsJson();

    /// <summary>The services take their partial updates as a PUT.</summary>
    public static WebCall QueryPatch(string url, byte[] dataInBytes, HeaderTable? headers) =>
        new WebCall(HttpMethod.Put.Method, url.Trim(), dataInBytes).AsJson().With(headers);

    public static WebCall QueryPost(
        string url,
        IEnumerable<KeyValuePair<string, string>> formData,
        HeaderTable? headers
    ) => WebCall.PostForm(url.Trim(), formData).AsJson().With(headers);

    /// <summary>A POST whose whole body is a token.</summary>
    internal static WebCall QueryPostToken(string url, string token)
    {
        // The body is nothing but the token, so a fixed mask is logged in its place and the
        // confidential flag is set outright.
        Log($"{url} {SecretMask.Hidden}", headers: null);
        return new WebCall(HttpMethod.Post.Method, url.Trim(), Encoding.UTF8.GetBytes(token))
        {
            IsConfidential = true,
        }.AsJson();
    }

    /// <summary>
    /// Changes the given request and returns the same one, so calls can be chained.
    /// </summary>
    internal static WebCall AsJson(this WebCall request)
    {
        request.Headers["Content-Type"] = "application/json";
        return request;
    }

    private static WebCall WithText(
        HttpMethod verb,
        string url,
        string text,
        bool isContentTypeReq,
        HeaderTable? headers
    )
    {
        // Masking alters the text only where it finds a secret, so a difference between the two
        // also tells that the request is confidential.
        var masked = SecretMask.Body(text);
        Log($"{url} {masked}", headers);
        var request = new WebCall(verb.Method, url.Trim(), Encoding.UTF8.GetBytes(text))
        {
            IsConfidential = masked != text,
        };
        // With runs last here, so a Content-Type among the caller's headers replaces the JSON one.
        // Without the flag, only the caller's headers can set it.
        return (isContentTypeReq ? request.AsJson() : request).With(headers);
    }

    private static WebCall With(this WebCall request, HeaderTable? headers)
    {
        // A null table counts as no headers.
        foreach (var (name, value) in headers?.AsEnumerable() ?? [])
        {
            request.Headers[name] = value ?? "";
            // The flag is only ever raised: a request that its body made confidential stays so
            // after a harmless header.
            request.IsConfidential |= SecretMask.IsSecret(name);
        }

        return request;
    }

    private static void Log(string request, HeaderTable? headers)
    {
        // Written as given, so callers must mask a body before they pass it. Header values are
        // masked below, by their names.
        EngineLog.Info(request);
        foreach (var (name, value) in headers?.AsEnumerable() ?? [])
        {
            EngineLog.Info($"Key = {name}, Value = {SecretMask.Value(name, value)}");
        }
    }
}
