/*
 * Switches the hub between the maths, programming and toddler pages and loads the topics for
 * maths. The Switch methods only change what is on screen and note the choice in selectedSub.
 * MathBtnClickFromNumbernook goes further and runs a chain of requests: change the subject, fetch
 * the players, fetch the subtopic, fetch the topics, rebuild the grid. Each step starts the next
 * on success and passes on itself and GiveUpChange for a failure. Opening the hub on maths uses a
 * shorter chain that ends in GiveUpOpening.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;

namespace Marrowvale.Learning.Hub;

// The switch between subjects, and the requests behind the maths page.
public sealed partial class BrindleNumbernook
{
    public Node mathsPanel = null!;
    public Node progPanel = null!;
    public Node toddlerPanel = null!;

    // An inactive entry is a subject that the layout does not offer.
    public Node mathGO = null!;
    public Node progGO = null!;
    public Node toddlerGO = null!;
    public UiButton mathBtn = null!;
    public UiButton progBtn = null!;
    public UiButton toddlerBtn = null!;
    public UiImage mathGrey = null!;
    public UiImage progGrey = null!;
    public UiImage toddlerGrey = null!;

    /// <summary>
    /// The subject of the page on show, which can differ from the player's own until
    /// changeSubjectNow sends it.
    /// </summary>
    public string selectedSub = "";

    /// <summary>The maths page has been asked for, so another press sends nothing.</summary>
    public bool clickedOnMath;

    public string SubFromNumbernookSelection() => selectedSub;

    public void SettingBoolViaClick(bool clicked) => clickedOnMath = clicked;

    public void HandleSubjectPanel(Node panel, bool shown) => panel.SetActive(shown);

    public void MathsToggle() { }

    public void ProgrammingToggle() { }

    public void OpenMathsPanel() => OpenOnly(mathsPanel);

    public void OpenProgPanel() => OpenOnly(progPanel);

    public void OpenToddlerPanel() => OpenOnly(toddlerPanel);

    /// <summary>
    /// Unlike the other two switches it makes no click call, since MathBtnClickFromNumbernook does
    /// that itself. The info text stays as it was if the layout does not offer maths.
    /// </summary>
    public void SwitchToMathSubject()
    {
        selectedSub = Subject.GetStringFromSubjectType(Subject.SubjectType.Math);
        OpenMathsPanel();
        if (MarkCurrent(mathGO))
        {
            ShowInfo("Numbernook_Info_Maths");
        }
    }

    public void SwitchToProgSubject()
    {
        HubCalls.Click();
        selectedSub = Subject.GetStringFromSubjectType(Subject.SubjectType.Programming);
        OpenProgPanel();
        MarkCurrent(progGO);
    }

    public void SwitchToToddlerSubject()
    {
        HubCalls.Click();
        selectedSub = Subject.GetStringFromSubjectType(Subject.SubjectType.PreSchool);
        OpenToddlerPanel();
        MarkCurrent(toddlerGO);
        ShowInfo("Numbernook_Info_Tracing");
    }

    /// <summary>The topics belong to a subject, so looking at them makes maths the player's subject at once.</summary>
    public void MathBtnClickFromNumbernook()
    {
        HubCalls.Click();
        if (clickedOnMath)
        {
            return;
        }

        Overlay.ToggleWorkingScreen(true);
        // Sends selectedSub, which this method does not set. SwitchToMathSubject must have run
        // before for maths to be the subject sent.
        changeSubjectNow();
        clickedOnMath = true;
    }

    public void EventOnSubjectClicked(string eventName)
    {
        Controller.previousScreen = BrindleScreenNames.NumberNookScreen;
        BrindleHomeGameScreen.Instance.LogEvent(eventName);
    }

    /// <summary>
    /// Does nothing when the grid has no info label; the text is then not looked up either.
    /// </summary>
    private static void ShowInfo(string key) => Grid.infoText.OrNull()?.Text = Facade.LocalizeText(key);

    /// <summary>
    /// Goes by the player's stored subject and not by selectedSub, so it also undoes a page that
    /// was only looked at. Anything but programming and preschool opens maths.
    /// </summary>
    private void SwitchToCurrentSubject()
    {
        Action switchTo = Family.SubjectType() switch
        {
            Subject.SubjectType.Programming => SwitchToProgSubject,
            Subject.SubjectType.PreSchool => SwitchToToddlerSubject,
            _ => SwitchToMathSubject,
        };
        switchTo();
    }

    /// <summary>
    /// Sets all three panels on each call, so exactly one is active whichever was showing before.
    /// </summary>
    private void OpenOnly(Node page)
    {
        foreach (var panel in new[] { mathsPanel, progPanel, toddlerPanel })
        {
            HandleSubjectPanel(panel, panel == page);
        }
    }

    /// <summary>
    /// Returns false and changes nothing if the layout does not offer the subject. Otherwise the
    /// current entry cannot be pressed and loses its grey cover, while the other offered ones get
    /// both back. With maths current and programming not offered, only the maths and toddler
    /// entries are touched.
    /// </summary>
    private bool MarkCurrent(Node current)
    {
        if (!current.IsActiveSelf)
        {
            return false;
        }

        (Node Entry, UiButton Button, UiImage Grey)[] subjects =
        [
            (mathGO, mathBtn, mathGrey),
            (progGO, progBtn, progGrey),
            (toddlerGO, toddlerBtn, toddlerGrey),
        ];
        foreach (var (entry, button, grey) in subjects.Where(subject => subject.Entry.IsActiveSelf))
        {
            button.Interactable = entry != current;
            grey.Node.SetActive(entry != current);
        }

        return true;
    }

    /// <summary>
    /// First step of opening on maths. The topics are requested only after the subtopic has
    /// arrived, because RequestTopicTree copies the player's subtopic and topic names into the
    /// grid.
    /// </summary>
    private void FetchCurrentSubtopic() =>
        HubCalls.CurrentSubtopic(FetchNumberNookData, HubCalls.OnFailure(FetchCurrentSubtopic, GiveUpOpening));

    private void FetchNumberNookData() =>
        RequestTopicTree(OnSuccessNumberNookData, HubCalls.OnFailure(FetchNumberNookData, GiveUpOpening));

    private void OnSuccessNumberNookData(string answer)
    {
        EngineLog.Info(nameof(OnSuccessNumberNookData));
        // On maths the hub becomes visible only here, so the working screen is not lifted from a
        // page without topics.
        _numbernookPanel.SetActive(true);
        Grid.InstantiateTopic();
        Overlay.ToggleWorkingScreen(false);
        NoteReached();
    }

    /// <summary>
    /// Clears the flag as well, or the maths button would stay without effect the next time the
    /// page is used.
    /// </summary>
    private void GiveUpOpening()
    {
        clickedOnMath = false;
        HideNumbernookAndMenuPanels();
    }

    private void changeSubjectNow() =>
        HubCalls.ChangeSubject(selectedSub, FetchAllPlayers, HubCalls.OnFailure(changeSubjectNow, GiveUpChange));

    /// <summary>
    /// The player records are fetched again after the change, because the later steps read grade,
    /// subject and topic of the current player through the facade.
    /// </summary>
    private void FetchAllPlayers() =>
        HubCalls.PlayersAfterChange(GetCurrentSubtopicAfterSubChange, FetchAllPlayers, GiveUpChange);

    private void GetCurrentSubtopicAfterSubChange() =>
        HubCalls.SubtopicAfterChange(FetchNumbernookScreenData, GetCurrentSubtopicAfterSubChange, GiveUpChange);

    private void FetchNumbernookScreenData() =>
        RequestTopicTree(
            OnSuccessNumberNookDataSubjectChange,
            HubCalls.OnFailure(FetchNumbernookScreenData, GiveUpChange)
        );

    private void OnSuccessNumberNookDataSubjectChange(string answer)
    {
        // The grid may still hold topics from before, and the new ones are to replace them, not
        // join them.
        Grid.DestroyAllChildGO();
        OnSuccessNumberNookData(answer);
    }

    // Once the subject has changed, its page would stand empty, so the way back then leads out of the hub.
    private void GiveUpChange()
    {
        // Still being preschool means that the change did not take hold, so the toddler page is
        // valid and is opened again, with the maths button ready for another try.
        if (Family.IsPreschoolSelected())
        {
            clickedOnMath = false;
            SwitchToCurrentSubject();
        }
        else
        {
            GiveUpOpening();
        }
    }

    /// <summary>
    /// The body is built anew on each call, so a repeated request carries the grade, language and
    /// subject of that moment.
    /// </summary>
    private static void RequestTopicTree(Action<string> success, Action<string, int> failure)
    {
        var body = new BrindleNumberNookAPIBody
        {
            grade = Facade.GetCurrentPlayerGrade(),
            language = Facade.ConvertedCurrLang(),
            subject = Facade.GetCurrentPlayerSubject(),
        };
        Facade.GetNumbernookDataV2(body, Token, success, failure);
        Grid.subtopicName = Facade.GetCurrentPlayerSubtopicName();
        Grid.operationName = Facade.GetCurrentPlayerTopicName();
    }
}
