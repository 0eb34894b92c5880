/*
 * Walks the child through six highlighted steps and saves the position after each, so that the
 * tour resumes there. InitTut loads the saved index and calls Begin, which switches the panel off
 * and starts NextPos; after a short wait that moves the mascot and calls PlayTut. PlayTut shows
 * the step for TutIndex or, once the index is past the last step, calls Finish, which gives mascot
 * and panel back. OnTutNext and CloseTut change the index and go through PlayTut as well.
 */
using Marrowvale.Learning.Accounts;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Hub.MascotAnimation;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>The mascot's tour of the home screen. It goes on where it was left, until it is finished or closed.</summary>
public sealed class TutorialManager : Component
{
    /// <summary>The index of a tutorial that was closed.</summary>
    public const int Closed = 10;

    private const float StartSeconds = 0.6f;
    private const float MoveSeconds = 0.3f;
    private const float Margin = 100;
    private const float FarAbove = 10000;

    /// <summary>
    /// The position in this table is the TutIndex, so TutPoses and PopupTextsStrings need an entry
    /// for each of the six steps, in the same order. A step without InPortrait uses the same values
    /// in both orientations.
    /// </summary>
    private static readonly Step[] Steps =
    [
        new(Explaining, Left: 30, Up: null, Mirrored: null),
        new(Pointing_Right, 70, null, true),
        new(Pointing_Left, 30, null, false),
        new(Pointing_Up, 70, 30, true, InPortrait: new(Pointing_Up, 80, 40, true)),
        new(Pointing_Up, 70, 50, true, InPortrait: new(Pointing_Up, null, null, true)),
        new(Pointing_Up, 30, null, false),
    ];

    /// <summary>What each step is about. The first one's height is that of every highlight.</summary>
    public UiRect[] TutPoses = [];
    public string[] PopupTextsStrings = [];
    public UiRect MascotNewPos = null!;
    public UiRect MascotOldPos = null!;
    public UiRect Maskcutout = null!;
    public UiRect TutPanel = null!;
    public UiRect PopUp = null!;
    public int TutIndex;
    public UiLabel PopUpText = null!;
    public bool Potrait;
    public SoundClip? tutorialBtnSound;

    /// <summary>
    /// Set from Begin until the wait in NextPos is over. If an activation finds it still set, the
    /// wait was cut short and is started again.
    /// </summary>
    private Routine? _start;

    private static int StoredIndex => BrindlePlayerPrefs.GetIntPrefs(BrindlePlayerPrefs.TutIndex);

    private static bool WasBegun => BrindlePlayerPrefs.HasKey(BrindlePlayerPrefs.TutIndex);

    /// <summary>
    /// Reports are held back while the avatar selection or the player creator covers the tour. A
    /// missing creator counts as covered too.
    /// </summary>
    private static bool IsUncovered =>
        !BrindleHomeGameScreen.Instance.avatarSelection.IsActiveSelf
        && BrindlePlayerCreator.Instance != null
        && !BrindlePlayerCreator.Instance.IsCreatePlayerPanelActive();

    private HomeGameScreen Panel => Get<HomeGameScreen>()!;

    /// <summary>
    /// With six steps, 0 to 5 are shown; 6, reached by stepping past the last, and 10, set by
    /// closing, both count as over.
    /// </summary>
    private bool IsOver => TutIndex >= Steps.Length;

    // A quick press on play ends the routine that would have switched the panel back on.
    public override void OnActivate()
    {
        if (_start != null)
        {
            Begin();
        }
    }

    public override void OnFirstFrame()
    {
        for (var index = 0; index < Steps.Length; index++)
        {
            LocalizedTutorialText(index);
        }

        // A first tour is not started here but by BrindleHomeGameScreen, once the overlay is gone.
        if (WasBegun)
        {
            InitTut();
        }
    }

    public void InitTut()
    {
        // A negative saved index starts at the first step. A saved 10 stays as it is and leads to
        // Finish after the wait.
        TutIndex = Math.Max(StoredIndex, 0);
        if (!WasBegun)
        {
            Mascots.instance.SetMascot(HomeGameScreenTweens.HomeMascot);
        }

        Begin();
    }

    public void LocalizedTutorialText(int index)
    {
        if (index >= 0 && index < Steps.Length)
        {
            // Overwrites the key with its text, so a second call for the same index would look up
            // the text as if it were a key.
            PopupTextsStrings[index] = Facade.LocalizeText(PopupTextsStrings[index]);
        }
    }

    public IEnumerator NextPos()
    {
        yield return Wait.Seconds(StartSeconds);
        _start = null;
        Mascots.instance.Node.SetParent(MascotNewPos.Node);
        PlayTut();
    }

    public void OnTutNext()
    {
        // Going from 5 to 6 leaves the table, and PlayTut then finishes the tour instead of
        // showing a step.
        TutIndex++;
        PlayTut();
        BrindleAudioManager.Instance.PlayOneTime(tutorialBtnSound);
    }

    public void CloseTut()
    {
        TutIndex = Closed;
        Store();
        PlayTut();
        Report(EventName.HomeScreen_btn_close_tutorial);
        LeaveCrumb(BreadCrumbs.HomeTutorial_Close_Button);
    }

    public void PlayTut()
    {
        // True puts the touch blocker up. Begin raised it for the wait; from here it stays only
        // while a list is opening.
        HomeGameScreen.instance.HandleRayCast(HomeGameScreen.instance.IsListOpening);
        // The mascot takes touches only when the tour is over.
        Mascots.instance.EnableRaycast(IsOver);
        if (IsOver)
        {
            Finish();
        }
        else
        {
            ShowStep(Steps[TutIndex]);
        }

        // Saved after the step is shown, so a restart comes back to this step and not to the one
        // after it.
        Store();
    }

    private static void ReportIfSeen(EventName name, EventParameters? parameters = null)
    {
        if (IsUncovered)
        {
            Report(name, parameters);
        }
    }

    private void Begin()
    {
        // Switched off even when the tour is over. Only Finish switches it on again, so a path
        // from here that never reaches PlayTut would leave the panel off.
        Panel.Enabled = false;
        if (!IsOver)
        {
            // What a tap opened now would come up under the tutorial.
            Panel.HandleRayCast(true);
        }
        // InitTut can be called both from OnFirstFrame and from the home screen; stopping a
        // pending wait keeps PlayTut from running twice.
        StopRoutine(_start);
        _start = StartRoutine(NextPos());
    }

    private void Store() => BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.TutIndex, TutIndex);

    private void Finish()
    {
        // Push notifications wait for the end of the tour. A later start with a finished tour
        // comes through here too.
        Controller.InitialisePushNotifications();
        if (TutIndex == Closed && StoredIndex != Closed)
        {
            ReportIfSeen(EventName.HomeScreen_tutorial_finished);
        }

        Mascots.instance.Node.SetParent(MascotOldPos.Node);
        TutPanel.Node.SetActive(false);
        Panel.Enabled = true;
    }

    private void ShowStep(Step step)
    {
        PopUp.Node.SetActive(true);
        TutPanel.Node.SetActive(true);
        // Puts the mascot into Idle first; the step's pose follows further down and has to stay
        // after it.
        Mascots.instance.SetMascot(HomeGameScreenTweens.HomeMascot);
        ReportIfSeen(
            EventName.HomeScreen_tap_tutorial,
            new() { [BrindleEventParameters.homescreen_tut_index] = TutIndex }
        );
        Mascots.instance.SetCharecterState(step.Pose);
        Array.ForEach<string>(TutIndex == 0 ? ["Tutorial_Intro"] : ["Tutorial_Intro2", "WordBalloon"], PlaySound);

        // Null in landscape, and in portrait for a step without values of its own. It decides both
        // the height of the highlight and the place of the bubble.
        var portraitStep = Potrait ? step.InPortrait : null;
        Highlight(TutPoses[TutIndex], hasOwnHeight: portraitStep != null);
        PlaceBubble(portraitStep ?? step);
        PopUpText.Text = PopupTextsStrings[TutIndex];
    }

    private void Highlight(UiRect target, bool hasOwnHeight)
    {
        // With a target 200 wide and 150 high and a first target 120 high, the cutout is 300 by
        // 320, or 300 by 250 if the step has its own portrait values.
        var height = hasOwnHeight ? target.Height + Margin : TutPoses[0].Height + 2 * Margin;
        Maskcutout.Size = new(target.Width + Margin, height);
        if (TutIndex == 0)
        {
            // The first step highlights nothing: the cutout is parked far above the screen, and
            // the second step slides it in from there.
            Maskcutout.Node.Position = target.Node.Position + Vec3.Up * FarAbove;
            return;
        }

        Maskcutout.Node.SetActive(true);
        ScreenTween.Move(Maskcutout.Node, target.Node.Position, MoveSeconds);
    }

    private void PlaceBubble(Step step)
    {
        var place = PopUp.Node.Position;
        // A null percentage makes the whole product null, so ?? keeps the old coordinate. On a
        // 1920 by 1080 screen, Left 70 and Up 30 give 1344 and 324.
        PopUp.Node.Position = new(
            step.Left * Screen.Width / 100 ?? place.X,
            step.Up * Screen.Height / 100 ?? place.Y,
            0
        );
        if (step.Mirrored is { } mirrored)
        {
            var turn = Vec3.Up * (mirrored ? 180 : 0);
            PopUp.Node.LocalAngles = turn;
            // The opposite turn cancels that of the bubble, so the text stays readable when the
            // bubble is mirrored.
            PopUpText.Node.LocalAngles = -turn;
        }
    }

    /// <summary>The mascot's pose, and the bubble's place in percent of the screen. What is null stays as it is.</summary>
    private sealed record Step(MascotAnimation Pose, int? Left, int? Up, bool? Mirrored, Step? InPortrait = null);
}
