namespace Marrowvale.Learning.Shell;

/// <summary>The refusals that the learning screens tell apart.</summary>
public static class HttpStatus
{
    public const int BadRequest = 400;

    /// <summary>The token has expired: renew it and ask again.</summary>
    public const int Unauthorised = 401;

    /// <summary>The services know no account at all, so there is none to sign in to.</summary>
    public const int Gone = 410;
}
