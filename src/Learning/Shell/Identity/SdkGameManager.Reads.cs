/*
 * Answers questions about the family, its current player and the server's configuration by asking
 * the SDK facade through Read, which turns an exception into the caller's fallback. ReadText does
 * the same for texts and turns null into an empty text as well, so callers may compare or split
 * the result without a null check. A fallback cannot be told from a real 0 or empty value.
 * PlayerCount and ResetQuestionIndex call the facade directly and let an exception through.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

// Reads that give a default until the answer they need has arrived.
public sealed partial class SdkGameManager
{
    /// <summary>
    /// Comes back from the two date reads when they fail, so it means that no date is known, not
    /// that the account is old.
    /// </summary>
    private static readonly DateTime UnknownDate = new(1972, 5, 30);

    /// <summary>
    /// The facade is not consulted here; Read serves just to give "Default" when the settings
    /// cannot be read.
    /// </summary>
    public string GetGameName() => Read(_ => Controller.GetBrindleSettings().BrindleGameName, "Default");

    public int UserID() => Read(sdk => sdk.GetUserID(), 0);

    public string UserEmailID() => ReadText(sdk => sdk.GetUserEmailID());

    public string UserLang() => ReadText(sdk => sdk.UserLanguage());

    public string UserCreatedDate() => ReadText(sdk => sdk.UserCreated());

    public DateTime UserCreatedDateTime() => Read(sdk => sdk.UserCreatedDateTime(), UnknownDate);

    public string UserEmailVerfication() => ReadText(sdk => sdk.UserEmailVerification());

    public string UserOnBoardingCollectionId() => ReadText(sdk => sdk.UserOnBoardingCollectionId());

    public string UserPassWord() => ReadText(sdk => sdk.GetUserPassword());

    public string GetAuthorizationToken() => ReadText(sdk => sdk.GetAuthToken());

    public string GetRefreshToken() => ReadText(sdk => sdk.GetRefreshToken());

    public int PlayerCount() => Facade.PlayersCount();

    /// <summary>
    /// Without players the SDK is not asked for an id. The count is taken inside the delegate, so
    /// its failure gives 0 too.
    /// </summary>
    public int CurrentPlayerID() => Read(sdk => PlayerCount() > 0 ? sdk.GetCurrentPlayerID() : 0, 0);

    public string CurrentPlayerName() => ReadText(sdk => sdk.GetCurrentPlayerName());

    public string CurrentSubject() => ReadText(sdk => sdk.GetCurrentPlayerSubject());

    public int CurrentPlayerGrade() => Read(sdk => sdk.GetCurrentPlayerGrade(), 0);

    public int CurrentPlayerAvatarIndex() => Read(sdk => sdk.GetCurrentPlayerAvatarIndex(), 0);

    public string CurrentPlayerAvatarName() => ReadText(sdk => sdk.GetCurrentPlayerAvatarName());

    public string CurrentPlayerGender() => ReadText(sdk => sdk.GetCurrentPlayerGender());

    public int CurrentPlayerLevel() => Read(sdk => sdk.GetCurrentPlayerLevel(), 0);

    public string CurrentPlayerLang() => ReadText(sdk => sdk.GetCurrentPlayerLang());

    public string CurrentPlayerLanguaue() => CurrentPlayerLang();

    public DateTime GetCurrentPlayerCreatedDate() => Read(sdk => sdk.GetCurrentPlayerCreatedDate(), UnknownDate);

    /// <summary>
    /// If the subject cannot be read, GetSubjectType receives an empty text and decides what that
    /// means.
    /// </summary>
    public Subject.SubjectType SubjectType() => Subject.GetSubjectType(CurrentSubject());

    public bool IsPreschoolSelected() => SubjectType() == Subject.SubjectType.PreSchool;

    public bool IsProgrammingSelected() => SubjectType() == Subject.SubjectType.Programming;

    /// <summary>
    /// Goes by the grade and not by the subject, so its answer can differ from IsPreschoolSelected.
    /// </summary>
    public bool IsPreschoolGradeSelected() => CurrentPlayerGrade() == SchoolGrades.Preschool;

    public string ConvertedLang() => ReadText(sdk => sdk.ConvertedCurrLang());

    /// <summary>How many requests for compulsory questions pass before a run is asked.</summary>
    public int GameQuestionFrequency() => Read(sdk => sdk.CompulsaryQuestFrequency(), 0);

    /// <summary>
    /// The fallback of 50 applies when the read throws; a 0 that the SDK returns is passed on.
    /// </summary>
    public int FirstTreeLength() => Read(sdk => sdk.FirstTreeData(), 50);

    public int SecondTreeLength() => Read(sdk => sdk.SecondTreeData(), 100);

    public string ParentalLockText() => ReadText(sdk => sdk.ParentalLockText());

    public string TracingURL() => ReadText(sdk => sdk.TracingURL());

    public int GetGrade(string passAge) => Read(sdk => sdk.GetGrade(passAge), 4);

    public string[] PreSchoolType() => Read(sdk => sdk.PreschoolSubject("preschool"), ["ABC", "123"]);

    public bool IsASAttributionEnable() => Read(sdk => sdk.CanEnabledIOSAttribution(), false);

    public bool IsFirebaseDLEnable() => Read(sdk => sdk.CanEnableFDL(), false);

    public string GetDummyID() => "";

    public void ResetQuestionIndex()
    {
        Facade.ResetNoOfAskedQuest();
        Facade.ResetSubtopicQuestionIndex();
    }

    /// <summary>
    /// The fallback covers a read that throws, the ?? one that succeeds with null.
    /// </summary>
    private static string ReadText(Func<BrindleDLLManager, string?> read) => Read(read, "") ?? "";

    private static T Read<T>(Func<BrindleDLLManager, T> read, T fallback)
    {
        // Facade is evaluated inside the try, so a failure to obtain it also ends in the fallback.
        // Nothing is logged, so an unexpected default is best traced from here.
        try
        {
            return read(Facade);
        }
        catch (Exception)
        {
            return fallback;
        }
    }
}
