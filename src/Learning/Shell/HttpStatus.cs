namespace Marrowvale.Learning.Shell;

/// <summary>The refusals that the learning screens tell apart.</summary>
public static class HttpStatus
{
    public const int BadRequest = 400;

    /// <summary>The token has expired: renew it and ask again.</summary>
    public const int Unauthorised = 401;
}
