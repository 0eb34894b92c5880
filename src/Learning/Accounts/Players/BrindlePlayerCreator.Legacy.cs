using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

// Changing a player through the client's older records. No screen takes this way.
public sealed partial class BrindlePlayerCreator
{
    public void ChangeSubjectFromNumbernook(Subject.SubjectType subject, int playerGrade)
    {
        StartCreatingNewPlayer(
            true,
            playerGrade,
            Controller.LoadMainMenuShowNumbernook,
            Controller.FinishedUpdatePlayer
        );
        HidePanel();
        Overlay.ToggleWorkingScreen(true);
        SetupInterface.GetInstance.ResetQuestionTemplatesSaved();
        BrindlePlayerPrefs.SavePrefs(SdkKeys.BaseSaved, 0f);
        StartRoutine(
            PlayerInterface.GetInstance.UpdatePlayer(
                _boyGenderImage.Enabled,
                BrindleSettings.VERSION,
                _girlGenderImage.Enabled,
                Nickname,
                ShownGrade,
                _avatarIndex,
                AvatarPictures.All[_avatarIndex].Name,
                Controller.DeviceId(),
                Controller.PushNotificationToken(),
                subject,
                LocalisationHandler.GetLanguageString().ToLowerInvariant(),
                BrindleErrorHandler.OnRegisterNewPlayerInfo,
                BrindleErrorHandler.OnRegisterNewPlayerError,
                FinishedUpdatingPlayer,
                OnFinishedDownloadingSubtopics
            )
        );
        if (
            BrindleQuestionsBase.Instance.OrNull() is { } driver
            && Enum.IsDefined(subject)
            && driver.GetSubjectType() != subject
        )
        {
            Controller.LoadQuestionsPanel(subject);
        }
    }

    public void FinishedUpdatingPlayer()
    {
        SubjectChangedLoadQuestionPanel();
        FinishedRegistringPlayer();
        StoreAvatar();
        BrindleHomeGameScreen.Instance.UpdateScreen();
    }

    public void SubjectChangedLoadQuestionPanel()
    {
        if (BrindleQuestionsBase.Instance != null)
        {
            Controller.LoadQuestionsPanel(Family.SubjectType());
        }
    }

    public void FinishedRegistringPlayer()
    {
        HidePanel();
        OnLoginWithNewPlayer?.Invoke();
    }

    public void ChangeSubtopicSuccess(string message) => EngineLog.Info(nameof(ChangeSubtopicSuccess));

    public void ChangeSubtopicFailure(string text, int code) => Family.RecoverOrLog(code, () => { });

    public void CheckForSoundAssets() => EngineLog.Info(nameof(CheckForSoundAssets));
}
