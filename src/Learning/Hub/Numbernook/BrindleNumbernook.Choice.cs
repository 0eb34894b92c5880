/*
 * Takes the family from a ticked subtopic to the questions. ToggleSubtopic remembers the choice
 * and SaveSelectedSubtopic sends it and unlocks the play button; StartPlay then requests the
 * change, loads the questions panel and clears the lists. Home takes the same way out but keeps
 * the player's current subtopic, which homeBtnCLick signals to the methods it passes through.
 * DestroyLevelOrSubtopicTemplates resets that flag, so it has to run last.
 */
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;

namespace Marrowvale.Learning.Hub;

// Choosing a subtopic on the list screen, and leaving it.
public sealed partial class BrindleNumbernook
{
    public bool homeBtnCLick;

    private UiButton _startPlayButton = null!;
    private string _subtopicId = "";
    private string? _selectedSubtopicId;
    private string? _selectedLevelNumber;

    public void ToggleSubtopic(bool isOn, string subtopicId, string lvlNumber)
    {
        // A toggle being switched off is ignored, so the last choice stays in force until another
        // is switched on.
        if (isOn)
        {
            _selectedSubtopicId = subtopicId;
            _selectedLevelNumber = lvlNumber;
            SaveSelectedSubtopic();
        }
    }

    public void SaveSelectedSubtopic()
    {
        // Nothing is sent or unlocked before a subtopic has been chosen.
        if (_selectedSubtopicId is null || _selectedLevelNumber is null)
        {
            return;
        }

        _subtopicId = _selectedSubtopicId;
        _startPlayButton.Interactable = true;
        // An explicit choice ends the random play that PlayAnyTopic switches on.
        BrindleQuestionsBase.RandomTopics = false;
        StartRoutine(SendSubtopic(_subtopicId, PlayerSubject));
        BrindleQuestionsBase.Instance.OrNull()?.ResetNextQuestion();
        // Subtopic rows have no level number and are passed over. With level 7 chosen, only a
        // level row numbered 7 whose shadow is showing gets the outline.
        foreach (var row in Rows().Where(row => row.LevelNumber is not null))
        {
            ImageOf(row.Node, "Outline").Enabled =
                row.LevelNumber.AsText() == _selectedLevelNumber && ImageOf(row.Node, "Shadow").Enabled;
        }
    }

    public void StartPlay()
    {
        HubCalls.Click();
        var programming = Family.IsProgrammingSelected();
        if (programming)
        {
            // Has to come before ChangeSubtopic, which reads savedID.
            Grid.savedID = Facade.GetDefaultProgSubtopic();
        }

        ChangeSubtopic();
        Controller.DestroyandLoadQuestionsPanel(
            programming ? Subject.SubjectType.Programming : Subject.SubjectType.Math
        );
        Settings.SetText(ChosenLevelKey, _selectedLevelNumber);
        Grid.DestroyAllChildGO();
        DestroyLevelOrSubtopicTemplates();
    }

    public void Home()
    {
        HubCalls.Click();
        Report(
            EventName.NumberNook_backUpdateBtnClk,
            new()
            {
                [BrindleEventParameters.topic_name] = Facade.GetCurrentPlayerTopicName(),
                [BrindleEventParameters.subtopic_id] = Facade.GetCurrentPlayerSubtopicID(),
                [BrindleEventParameters.subtopic_name] = Facade.GetCurrentPlayerSubtopicName(),
            }
        );
        // Set before StartPlay, because ChangeSubtopic and DestroyLevelOrSubtopicTemplates both
        // branch on it.
        homeBtnCLick = true;
        StartPlay();
    }

    public void ChangeSubtopic()
    {
        Overlay.ToggleWorkingScreen(true);
        // The flag outranks savedID: on the way home the player's current subtopic is sent, even
        // if another is saved in the grid.
        var id = homeBtnCLick || Grid.savedID == "" ? Facade.GetCurrentPlayerSubtopicID() : Grid.savedID;
        HubCalls.ChangeSubtopic(id, ChangeSubtopicSuccess, ChangeSubtopicFailure);
        // Going home has already been reported by Home and is not also counted as a press on OK.
        if (!homeBtnCLick)
        {
            ReportFrom(
                BrindleScreenNames.NumberNookScreen,
                EventName.NumberNook_okBtnClk,
                new() { [BrindleEventParameters.subtopic_id] = id }
            );
        }
    }

    public void ChangeSubtopicSuccess(string answer)
    {
        EngineLog.Info(nameof(ChangeSubtopicSuccess));
        Family.ResetQuestionIndex();
        // Lifts the overlay that ChangeSubtopic put up; until the answer arrives it stays.
        Overlay.ToggleWorkingScreen(false);
        HideNumbernookAndMenuPanels();
        allowEditPlayer = true;
        Report(EventName.HomeScreen_parentsReached);
    }

    /// <summary>
    /// OnFailure builds a handler from the request and the way back, and that handler is called at
    /// once with this answer and status.
    /// </summary>
    public void ChangeSubtopicFailure(string answer, int status) =>
        HubCalls.OnFailure(ChangeSubtopic, HideNumbernookAndMenuPanels)(answer, status);

    public void DestroyLevelOrSubtopicTemplates()
    {
        // On the way home the topic rows are shown again and kept; otherwise they are destroyed
        // along with the grid's children.
        Grid.HandleTopicGO(show: true, destroy: !homeBtnCLick);
        if (!homeBtnCLick)
        {
            Grid.DestroyAllChildGO();
        }

        ShowHeader(ofLevels: false);
        _scrollView.SetActive(false);
        // Cleared only after the lines above have read it, so that the next StartPlay counts as a
        // choice again.
        homeBtnCLick = false;
    }
}
