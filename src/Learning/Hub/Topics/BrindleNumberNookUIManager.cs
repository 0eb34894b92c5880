/*
 * Spawns one tile for each of the facade's topics and keeps the tiles for reuse until a choice is
 * saved. SaveTopic starts a chain of requests if the subject differs from the player's: the
 * subject is changed, then the players are fetched again, then the current subtopic, and the hub
 * closes. For maths a second chain runs beside it, which changes the topic and then the subtopic.
 * Each request names its own method as the step to repeat, so a new token resumes the chain where
 * it stopped.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Hub;

/// <summary>The hub's topic tiles, and its OK button, which stores the chosen subject.</summary>
public sealed class BrindleNumberNookUIManager : Component
{
    private const float ResizeAfterBuildSeconds = 0.1f;
    private const float ResizeAfterReturnSeconds = 0.2f;

    public static BrindleNumberNookUIManager instance = null!;

    public Node parentTransform = null!;
    public UiGrid? gridLayout;
    public UiRect? rectTransfrom;
    public int Padding = 60;
    public Template numbernookTopicTemplate = null!;
    public UiScrollView scrollRect = null!;
    public UiImage currentFlag = null!;
    public UiImage currentAvatar = null!;
    public UiLabel? infoText;
    /// <summary>
    /// InstantiateTopic takes a filled list to mean that the tiles still exist, so code that
    /// destroys them must clear it as well.
    /// </summary>
    public List<Node> insitiateTemplates = [];
    public List<string> topicList = [];

    // The player's subtopic and topic, as the hub last heard of them, and the subtopic chosen here.
    public string subtopicName = "";
    public string operationName = "";
    public string savedID = "";

    public string SubtopicName
    {
        get => subtopicName;
        set => subtopicName = value;
    }

    public string OperationName
    {
        get => operationName;
        set => operationName = value;
    }

    public string SavedIDFromNumbernook
    {
        get => savedID;
        set => savedID = value;
    }

    private static BrindleNumbernook Nook => BrindleNumbernook.Instance;

    /// <summary>
    /// Looks at the subject chosen in the hub, which can differ from the player's stored one until
    /// the change is complete.
    /// </summary>
    private static bool IsMathChosen => Subject.GetSubjectType(Nook.selectedSub) == Subject.SubjectType.Math;

    public override void OnCreate() => instance = this;

    public UiImage GetImage() => currentFlag;

    public void SetNumbernookAvatar() =>
        BrindlePlayerCreator.Instance.ShowAvatarWithIndex(
            Family.CurrentPlayerAvatarIndex(),
            currentAvatar,
            BrindleSettings.AvatarPose.Normal
        );

    public void SendFireEvent(string eventName, EventParameters? parameters = null) =>
        AnalyticsHandler.instance.LogBrindleEvent(eventName, parameters);

    public void InstantiateTopic()
    {
        // Tiles from an earlier visit are shown again instead of being rebuilt, and the topics are
        // not read anew.
        if (insitiateTemplates.Count > 0)
        {
            CallLater(ReSetGrid, ResizeAfterReturnSeconds);
            HandleTopicGO(show: true, destroy: false);
            return;
        }

        topicList = Facade.GetAllTopics();
        EnableStack();
        foreach (var topic in topicList)
        {
            var tile = numbernookTopicTemplate.Spawn(parentTransform);
            tile.Get<BrindleTopicButton>()!.SetData(topic, Facade.GetTopicSequence(topic), tile);
            insitiateTemplates.Add(tile);
        }

        // New tiles get their cells resized only in landscape, whereas the return path above
        // resizes in both orientations.
        if (!Controller.IsPortraitMode)
        {
            CallLater(ReSetGrid, ResizeAfterBuildSeconds);
        }

        scrollRect.VerticalPosition = 1;
    }

    public void HandleTopicGO(bool show, bool destroy)
    {
        // When destroy is true, the value of show does not matter.
        if (!destroy)
        {
            insitiateTemplates.ForEach(tile => tile.SetActive(show));
            return;
        }

        insitiateTemplates.ForEach(tile => tile.Destroy());
        insitiateTemplates.Clear();
    }

    /// <summary>Sizes the grid's cells for two columns.</summary>
    public void ReSetGrid()
    {
        EngineLog.Info(nameof(ReSetGrid));
        EnableStack();
        if (gridLayout != null && rectTransfrom != null)
        {
            // Half the width less the padding, so a width of 600 with a padding of 60 gives cells
            // 240 wide. The height is kept.
            gridLayout.CellSize = new(MathF.Abs(rectTransfrom.Width / 2) - Padding, gridLayout.CellSize.Y);
        }
    }

    public void DestroyAllChildGO()
    {
        insitiateTemplates.Clear();
        // Removes all of the parent's children, including any that are not in the list. A snapshot
        // is used because destroying nodes can change the collection being walked.
        Array.ForEach(parentTransform.ChildrenSnapshot(), tile => tile.Destroy());
    }

    public void SavedTopicLevelsGO(List<Node> levels) { }

    public void SavedLevelsSubtopicGO(List<Node> subtopics) { }

    public void DestroyPreviousLevelTemplates() { }

    public void DestroyPreviousSubtopicTemplates() { }

    public void SaveTopic()
    {
        HubCalls.Click();
        Controller.previousScreen = BrindleScreenNames.NumberNookScreen;
        // Stays up through the requests that follow, until CloseHub or OnSubtopicChanged lowers
        // it.
        Overlay.ToggleWorkingScreen(true);
        Nook.SettingBoolViaClick(false);
        SendFireEvent(nameof(EventName.Numbernook_update_Btn_Clicked), HubCalls.SelectedSubject());
        // With the subject unchanged there is nothing to send, so the hub just closes and the
        // tiles are dropped for a rebuild on the next visit.
        if (Family.CurrentSubject() != Nook.selectedSub)
        {
            ChangeSubject();
            return;
        }

        CloseHub();
        DestroyAllChildGO();
    }

    /// <summary>
    /// The chosen subject is read again on a repeat, not remembered from the first attempt.
    /// </summary>
    public void ChangeSubject() =>
        HubCalls.ChangeSubject(Nook.selectedSub, ChangeSubjectSuccess, HubCalls.OnFailure(ChangeSubject));

    /// <summary>
    /// The subject sent is fixed as maths, so callers must check IsMathChosen first. The topic's
    /// name is translated to its key, and the body is built afresh on each repeat.
    /// </summary>
    public void NumbernookTopicChange() =>
        Facade.ChangeNumbernookTopic(
            new BrindleSelectedNumbernookTopicAPIBody
            {
                grade = Facade.GetCurrentPlayerGrade(),
                language = Facade.ConvertedCurrLang(),
                subject = Subject.GetStringFromSubjectType(Subject.SubjectType.Math),
                operation = Facade.GetNumbernookKeyFromValue(operationName),
            },
            Family.GetAuthTokenFromAppsGroup(),
            OnTopicChanged,
            HubCalls.OnFailure(NumbernookTopicChange)
        );

    public void ChangeSubtopic() =>
        HubCalls.ChangeSubtopic(
            Facade.SelectedNumbernookTopicID(),
            OnSubtopicChanged,
            HubCalls.OnFailure(ChangeSubtopic)
        );

    public void FetchAllPlayers() => HubCalls.PlayersAfterChange(OnPlayersRefreshed, FetchAllPlayers);

    /// <summary>
    /// The last step for subjects other than pre-school. The hub closes only when the subtopic has
    /// arrived.
    /// </summary>
    public void GetCurrentSubtopicAfterSubChange() =>
        HubCalls.SubtopicAfterChange(CloseHub, GetCurrentSubtopicAfterSubChange);

    private static void CloseHub()
    {
        Overlay.ToggleWorkingScreen(false);
        Nook.DisableNumbernookPanel();
    }

    private static void OnSubtopicChanged(string answer)
    {
        Overlay.ToggleWorkingScreen(false);
        EngineLog.Info("The subtopic has changed.");
    }

    private void EnableStack() => parentTransform.Get<UiStack>()!.Enabled = true;

    // The topic and the list of players are brought up to date side by side.
    private void ChangeSubjectSuccess()
    {
        // Neither request waits for the other, so OnTopicChanged and OnPlayersRefreshed can run in
        // either order, and either may find the hub's panel already disabled.
        if (IsMathChosen)
        {
            NumbernookTopicChange();
        }

        DestroyAllChildGO();
        FetchAllPlayers();
    }

    private void OnTopicChanged(string answer)
    {
        EngineLog.Info("The topic has changed.");
        DestroyAllChildGO();
        // Only the panel goes away here. The working screen is left to the steps that are still
        // running.
        Nook.DisableNumbernookPanel();

        // The player's cached subject is still the old one if the list of players has not come back yet.
        if (IsMathChosen)
        {
            ChangeSubtopic();
        }
    }

    private void OnPlayersRefreshed()
    {
        // The pre-school chain ends here without fetching a subtopic. For other subjects the hub
        // stays open until the subtopic is known.
        if (Family.IsPreschoolSelected())
        {
            CloseHub();
        }
        else
        {
            GetCurrentSubtopicAfterSubChange();
        }
    }
}
