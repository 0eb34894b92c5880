/*
 * Shows the current player's avatar and name, and runs the screen on which they are chosen.
 * UpdatePlayerInfo checks the input, fills the avatar fields and calls CreatePlayer, which builds
 * its request from those fields and the name box. Success refreshes the display and fetches all
 * players, after which any interests chosen in onboarding are posted once. A failure that can't be
 * recovered reopens the screen. Stored settings such as AvatarShown, SelectedAvatar and
 * POST_INTEREST carry the state between these steps.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

// The current player's avatar and name, and the screen on which a new family chooses them.
public sealed partial class BrindleHomeGameScreen
{
    private const string AvatarKeyStem = "brindleavatar_";
    private const string GradeKeyStem = "Account_Player_KEY_GRADE_";
    private const int HighestGrade = 5;
    private const float AvatarListEnd = 0.8f;

    public Node avatarSelection = null!;
    public UiInputField nameInputField = null!;
    public UiScrollView? avatarScroll;

    /// <summary>
    /// Kept after posting, so a repeated PostInterestData sends the same list, and
    /// OnSuccessAllPlayers adds only ids not yet in it.
    /// </summary>
    private readonly List<int> interest = [];
    private int avatarIndex;
    private string avatarName = "";
    private int genderVal;
    private int scrolled;

    /// <summary>
    /// One key for each player: id 7 gives "brindleavatar_7". OnSuccessPlayerCretaed writes it and
    /// UpdateAvatarName reads it.
    /// </summary>
    private static string AvatarKey => AvatarKeyStem + Family.CurrentPlayerID().AsText();

    /// <summary>
    /// Stored as text, so it is parsed on each read; text that isn't a whole number counts as
    /// avatar 0.
    /// </summary>
    private static int SelectedAvatar =>
        BrindlePlayerPrefs.GetStringPrefs(OnBoardingPageSpecific.SelectedAvatar).AsWholeNumber() ?? 0;

    private static string OnboardingSubject => BrindlePlayerPrefs.GetStringPrefs(BrindleConstants.GENERIC_SUBJECT);

    /// <summary>
    /// Goes from text to subject type and back, so the services receive the spelling that Subject
    /// uses and not the raw setting.
    /// </summary>
    private static string SubjectText => Subject.GetStringFromSubjectType(Subject.GetSubjectType(OnboardingSubject));

    private string GenderText => genderVal != 0 ? "male" : "female";

    /// <summary>The continue button of the avatar-and-name screen.</summary>
    public void UpdatePlayerInfo()
    {
        if (nameInputField.Text.Length == 0)
        {
            Controller.ShowErrorPopUp(Facade.LocalizeText(BrindleDynamicJsonKeys.Account_Player_KEY_ENTER_NAME));
            return;
        }

        // Without this check SelectedAvatar would quietly fall back to 0 and the player would get
        // the first avatar unasked.
        if (!BrindlePlayerPrefs.HasKey(OnBoardingPageSpecific.SelectedAvatar))
        {
            Controller.ShowErrorPopUp(Facade.LocalizeText(BrindleDynamicJsonKeys.Account_Player_KEY_SELECT_AVATAR));
            return;
        }

        // Saved before the request has succeeded. AskForNameAgain deletes the key if it fails, so
        // the choice isn't taken as made.
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.AvatarShown, 1);
        ShowAvatar(Family.CurrentPlayerAvatarIndex());
        avatarIndex = SelectedAvatar;
        // The stored number is used directly as an index, so it must lie within
        // AvatarPictures.All. Gender and avatar name come from that entry and must be set before
        // CreatePlayer reads them.
        var avatar = AvatarPictures.All[avatarIndex];
        genderVal = avatar.gender;
        avatarName = avatar.Name;
        CreatePlayer();
        ReportFrom(BrindleScreenNames.AvatarScreen, EventName.PickAvatar_continueClk);
        avatarSelection.SetActive(false);
        Overlay.ToggleWorkingScreen(true);
    }

    /// <summary>Makes the account's first player, or names the one that onboarding made.</summary>
    public void CreatePlayer()
    {
        // An id of 0 means that there is no player yet. The test runs again on each repeat, so a
        // retry updates instead of creating if an id has appeared meanwhile.
        if (Facade.GetCurrentPlayerID() == 0)
        {
            Facade.Create(SdkEntities.PLAYER, NewPlayer(), OnSuccessPlayerCretaed, OnFailurePlayerCretaed);
        }
        else
        {
            Facade.UpdatePlayer(ChangedPlayer(), Token, OnSuccessPlayerCretaed, OnFailurePlayerCretaed);
        }
    }

    public void FetchAllPlayers() => Facade.GetAllPlayersList(Token, OnSuccessAllPlayers, OnFailureAllPlayers);

    public void PostInterestData() =>
        Facade.PlayerInterestSave(
            new BrindlePlayerInterestAPIBody { id = Family.CurrentPlayerID(), interests = interest },
            Family.GetAuthorizationToken(),
            OnSuccessPost,
            OnFailurePost
        );

    public void UpdateScreenForPlayer()
    {
        ShowCurrentPlayer();
        if (BrindlePlayerPrefs.GetIntPrefs(BrindleConstants.AvatarShown) == 0)
        {
            avatarSelection.SetActive(true);
        }
    }

    /// <summary>
    /// Takes the avatar from the setting saved under the player's id, unlike ShowCurrentPlayer,
    /// which asks Family for the index.
    /// </summary>
    public void UpdateAvatarName()
    {
        ShowAvatar(BrindlePlayerPrefs.GetIntPrefs(AvatarKey));
        playerName.Text = Family.CurrentPlayerName();
    }

    public void ShowAvatarNameScreen()
    {
        OpenAvatarSelection();
        Report(EventName.PickAvatar_reached);
    }

    public void SetPlayerGrade(UiLabel label, int grade)
    {
        // Grades 0 to 5 have a text, so 3 looks up "Account_Player_KEY_GRADE_3". Any other grade
        // leaves the label as it was.
        if (grade is >= 0 and <= HighestGrade)
        {
            label.Text = LocalisationHandler.Localise(GradeKeyStem + grade.AsText());
        }
    }

    public void SetPlayerGrade(UiLabel label, string grade) => label.Text = grade;

    public void ScrollReactCallBack(Vec2 position)
    {
        if (avatarScroll != null && scrolled == 0 && position.X > AvatarListEnd)
        {
            // Latched at the first position past 0.8, so moving back and forth near the end of the
            // list sends one report.
            scrolled = 1;
            ReportFrom(BrindleScreenNames.AvatarScreen, EventName.PickAvatar_scroll);
        }
    }

    public void ToggleWorkingScreen() => UpdateScreen();

    public void ShowFirstTimeOpenAppHomeScreen() => EngineLog.Warning(nameof(ShowFirstTimeOpenAppHomeScreen));

    private void AskForFirstName()
    {
        // The key's presence is the marker, not its value. The first time reports
        // PickAvatar_reached; later times open the same screen without that report.
        if (BrindlePlayerPrefs.HasKey(BrindleConstants.NAMESCREEN))
        {
            OpenAvatarSelection();
            return;
        }

        ShowAvatarNameScreen();
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.NAMESCREEN, "");
    }

    // Onboarding leaves the overlay frozen for this screen to lift.
    private void OpenAvatarSelection()
    {
        Overlay.Release();
        avatarSelection.SetActive(true);
        // Ended in OnSuccessPlayerCretaed, so the measured time runs from opening the screen to
        // the accepted player.
        StartMoment(Moments.Onboarding_EnterPlayerName);
    }

    private void AskForNameAgain()
    {
        BrindlePlayerPrefs.DeleteKey(BrindleConstants.AvatarShown);
        OpenAvatarSelection();
    }

    private void ShowCurrentPlayer()
    {
        ShowAvatar(Family.CurrentPlayerAvatarIndex());
        playerName.Text = Family.CurrentPlayerName();
    }

    private void ShowAvatar(int index) => AvatarPictures.Show(index, avatarImage);

    private BrindlePlayerCreateBody NewPlayer()
    {
        var body = NewPlayerBody.ForThisDevice();
        body.nickname = nameInputField.Text;
        body.avatar_index = avatarIndex;
        body.avatar_name = avatarName;
        body.gender = GenderText;
        body.grade = 0;
        body.subject = SubjectText;
        // Lower-cased without regard to the device's culture, so that a Turkish setting, for
        // example, can't alter the letter I.
        body.language = LocalisationHandler.GetLanguageString().ToLowerInvariant();
        return body;
    }

    /// <summary>
    /// Keeps the player's present grade, where NewPlayer starts at 0.
    /// </summary>
    private BrindlePlayerUpdateAPIBody ChangedPlayer() =>
        new()
        {
            id = Facade.GetCurrentPlayerID(),
            avatar_index = avatarIndex,
            avatar_name = avatarName,
            gender = GenderText,
            grade = Facade.GetCurrentPlayerGrade(),
            subject = SubjectText,
            nickname = nameInputField.Text,
        };

    private void OnSuccessPlayerCretaed(string answer)
    {
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.DEFAULT_PLAYER, 0);
        Family.PLayerLogInEvent();
        // Decided by whether onboarding stored a subject, not by which of the two requests
        // CreatePlayer sent.
        var isNew = OnboardingSubject.Length == 0;
        Family.SuccessPlayerRelatedEvent(
            isNew ? nameof(EventName.CreatePlayerSuccess) : nameof(EventName.PlayerUpdatedSuccess),
            defaultPlayer: false,
            isNew
        );
        // Written only after success, when the current player's id is available for the key.
        BrindlePlayerPrefs.SavePrefs(AvatarKey, SelectedAvatar);
        Controller.FetchGameRecommendation();
        FetchAllPlayers();
        UpdateScreen();
        avatarSelection.SetActive(false);
        EndMoment(Moments.Onboarding_EnterPlayerName);
    }

    private void OnSuccessAllPlayers(string answer)
    {
        // Posts only if interests were chosen and no earlier post succeeded. POST_INTEREST is
        // saved in OnSuccessPost, so a failed post is tried again at the next list of players.
        if (
            !BrindlePlayerPrefs.HasKey(OnBoardingPageSpecific.SelectedInterest)
            || BrindlePlayerPrefs.HasKey(BrindlePlayerPrefs.POST_INTEREST)
        )
        {
            return;
        }

        var pieces = BrindlePlayerPrefs.GetStringPrefs(OnBoardingPageSpecific.SelectedInterest).Split(',');
        // Except also drops repeats. With 3 already in the list, "3, 5,5,x" adds 5 and then 0,
        // because an unreadable piece counts as 0.
        interest.AddRange([.. pieces.Select(piece => piece.Trim().AsWholeNumber() ?? 0).Except(interest)]);
        PostInterestData();
    }

    private void OnSuccessPost(string answer)
    {
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.POST_INTEREST, BrindlePlayerPrefs.DONE);
        avatarSelection.SetActive(false);
    }

    /// <summary>
    /// Only a bad request carries a message worth showing to the user; any other status gives the
    /// general text.
    /// </summary>
    private static string ReasonFor(string answer, int status) =>
        status == HttpStatus.BadRequest ? AccountComponent.MessageOf(answer) : NoAnswerKey;

    private void OnFailurePlayerCretaed(string answer, int status) =>
        RecoverOrApologise(status, CreatePlayer, AskForNameAgain, ReasonFor(answer, status));

    private void OnFailureAllPlayers(string answer, int status)
    {
        EngineLog.Info(answer);
        Family.RecoverOrLog(status, FetchAllPlayers);
    }

    private void OnFailurePost(string answer, int status)
    {
        EngineLog.Info(answer);
        Family.RecoverOrLog(status, PostInterestData);
    }
}
