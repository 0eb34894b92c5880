namespace Marrowvale.Learning.Sdk;

/// <summary>Signs a family up.</summary>
public sealed class BrindleUserAPIBodyDTO
{
    public string? email;
    public string? language;
    public string? locale;
    public string? game;
    public string? sdk_version;
    public int terms_confirmed;
    public string? onboarding_collection_id;
}

/// <summary>Signs in with a password or a pass key.</summary>
public sealed class BrindleLogInAPIBody
{
    public string? email;
    public string? password;
}

/// <summary>Asks for a one-time sign-in code.</summary>
public sealed class BrindleOTPGenerateAPIBody
{
    public string? gameid;
    public string? email;
}

/// <summary>Changes the account's password.</summary>
public sealed class BrindlePassChangeAPIBody
{
    public string? newPassword;
    public string? oldPassword;
}

/// <summary>Asks for a password reset.</summary>
public sealed class BrindleResetPassAPIBody
{
    public string? email;
}

/// <summary>Changes the account's language.</summary>
public sealed class BrindleUserLangChangeAPIBody
{
    public string? language;
}

/// <summary>Signs in with a one-time code.</summary>
public sealed class BrindleVerifyOTPAPIBody
{
    public string? gameid;
    public string? email;
    public string? otp;
}
