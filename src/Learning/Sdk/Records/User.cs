namespace Brindle.Core.Entities;

/// <summary>An account as the legacy service describes it.</summary>
public sealed class User : ADbObject
{
    public string? Email;
    public string? Password;
    public string? Language;
    public RegistrationStatus anonymous;

    public enum RegistrationStatus
    {
        Registered = 0,
        SkippedRegistration = 1,
    }
}

/// <summary>A record that the services know by an id.</summary>
public abstract class ADbObject
{
    public string? id;
}

/// <summary>Every child of the account.</summary>
public sealed class AllPlayers
{
    public List<Player40>? players;
}

/// <summary>One child of the account, as the player service gives it.</summary>
public sealed class Player40
{
    public int Id;
    public string? Nickname;
    public int IdUser;
    public string? Gender;
    public int Grade;
    public string? Subject;
    public string? AvatarName;
    public int AvatarIndex;
    public int Level;
    public int QuestionPerSession;
    public DateTime CreatedDate;
    public string? Language;
}

/// <summary>The headers of the last answer that could carry credentials.</summary>
public sealed class HeadersResponse
{
    public string? HeaderDateVal;
    public string? HeaderContentVal;
    public string? HeaderContentLenVal;
    public string? HeaderConnectionVal;
    public string? HeaderAccessVal;
    public string? HeaderAuthVal;
    public string? HeaderPassVal;
    public string? HeaderRefreshVal;
}

/// <summary>A child as the legacy service describes one.</summary>
public sealed class Player : ADbObject
{
    public string? subtopicId;
    public int avatarIndex;
    public string? avatarName;
    public string? UserId;
    public string? Nickname;
    public int Grade;
    public int Level;
    public Gender.GenderType Gender;
    public Subject.SubjectType Subject;
    public int sequenceOfCurrentSubtopic;
    public string currentSubtopicID = "";
    public string? playerDeviceLang;
    public List<TutorialIds.TutorialId>? TutorialIds;
}

/// <summary>The tutorials of the programming subject.</summary>
public static class TutorialIds
{
    public enum TutorialId
    {
        None = 0,
        BirdsEyeLevelOne = 1,
        BirdsEyePicture = 2,
        BirdsEyeHybrid = 3,
        BirdsEyeTurns = 4,
        BirdsEyeIndex = 5,
        BirdsEyeText = 6,
        DeleteButton = 7,
        TurnsHybrid = 8,
        SelectInConsole = 9,
    }
}

/// <summary>What the service says after a password reset.</summary>
public sealed class ResetPasswordObj
{
    public string? Message;
}

/// <summary>The family's account, as the profile, sign-in and sign-up answers give it.</summary>
public sealed class User40
{
    public int Id;
    public string? Email;
    public int IdLimit;
    public int IdType;
    public string? Language;
    public string? EmailVerification;
    public int TermsConfirmed;
    public string? OnBoardingCollectionId;
    public string? ChurnCollectionId;
    public string? SDKVersion;
    public DateTime CreateDate;
    public string? Locale;
    public bool IsEmailUnsubscribed;
    public string? EmailAccessCode;
}
