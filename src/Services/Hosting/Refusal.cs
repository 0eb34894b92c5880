using static Microsoft.AspNetCore.Http.StatusCodes;

namespace Marrowvale.Services.Hosting;

/// <summary>Ends a request with a status and a message that a parent can read.</summary>
internal sealed class Refusal(int status, string messageKey) : Exception(messageKey)
{
    public static Refusal Because(string messageKey) => new(Status400BadRequest, messageKey);

    public static Refusal Malformed() => Because("Error_Malformed");

    /// <summary>Only for tokens: on this status the client refreshes its token and asks again.</summary>
    public static Refusal SignedOut() => new(Status401Unauthorized, "Error_SignedOut");

    public static Refusal NotYourPlayer() => new(Status403Forbidden, "Error_NoSuchPlayer");

    public static Refusal Stranger() => new(Status403Forbidden, "Error_NotFound");

    public static Refusal NotFound() => new(Status404NotFound, "Error_NotFound");

    public static Refusal TooLarge() => new(Status413PayloadTooLarge, "Error_Malformed");

    public static Refusal TooOften(string messageKey) => new(Status429TooManyRequests, messageKey);

    public Reply ToReply(Language language) => Reply.Json(new { Message = language[Message] }) with { Status = status };
}
