/*
 * Runs the gate's two-slider puzzle from opening to closing. OnActivate puts sliders and trees at
 * the starting height, and SetSliderValue supplies the targets. OnTree1ValueChange and
 * OnTree2ValueChange scale a tree and note whether it meets its target; once both do,
 * checkForParentalCompletion locks the input and ClosePanel ends the gate after a short wait. Both
 * ways out go through Close, which lets the panel's tween finish before a signal is raised.
 * BrindleParentalLockUtility watches the panel and switches its own node off afterwards.
 */
using TweenPanel = Marrowvale.Learning.Shell.TweenPanel;

namespace Marrowvale.Learning.Accounts;

/// <summary>The gate's panel: two trees that a grown-up grows to the heights that the text spells out.</summary>
public sealed class BrindleParentalLock : AccountComponent
{
    private const float StartHeight = 25;
    private const float FullHeight = 100;
    private const float Tolerance = 3;
    private const float PassedSeconds = 0.5f;

    public UiButton closeButton = null!;

    /// <summary>The first target, which the second slider has to meet; and the other way round.</summary>
    public float tree1_SlideVal;
    public float tree2_SlideVal;
    public Node tree1 = null!;
    public Node tree2 = null!;
    public Node TouchBlocker = null!;
    public UiSlider _slider1 = null!;
    public UiSlider _slider2 = null!;
    public UiLabel lockedText = null!;

    /// <summary>Names the built-in targets when the server has sent no instruction.</summary>
    public Node? builtInText;

    private bool slide_1;
    private bool slide_2;
    private bool Slided;
    private bool Slided2;

    public Signal<bool> isAuthorized { get; } = new();

    /// <summary>The gate has been passed, and its panel has closed.</summary>
    public Signal isAuthorizedNotBool { get; } = new();

    /// <summary>The gate has been closed without being passed.</summary>
    public Signal isFailedNotBool { get; } = new();

    public override void OnActivate()
    {
        _slider1.Interactable = _slider2.Interactable = true;
        TouchBlocker.SetActive(false);
        _slider1.Value = _slider2.Value = StartHeight;
        OnTree1ValueChange(_slider1);
        OnTree2ValueChange(_slider2);
        Stage.Keep(Node.Root);
        // Cleared after the sliders are set back, because setting them and growing the trees can
        // raise these flags.
        slide_1 = Slided = slide_2 = Slided2 = false;
        // Replacing the handlers, rather than adding to them, keeps repeated activations from
        // stacking up.
        _slider1.Changed.ReplaceWith(_ => Silder1ValChanged());
        _slider2.Changed.ReplaceWith(_ => Silder2ValChanged());
    }

    public void SetSliderValue(float tree1, float tree2, string data)
    {
        tree1_SlideVal = tree1;
        tree2_SlideVal = tree2;
        lockedText.Text = data;
        builtInText?.SetActive(data == "");
    }

    public void SetSlider1Value(int i) => tree1_SlideVal = i;

    public void SetSlider2Value(int i) => tree2_SlideVal = i;

    public void OnTree1ValueChange(UiSlider slider)
    {
        // The targets are crossed. With tree1_SlideVal 40 and tree2_SlideVal 70, the first slider
        // must stand between 67 and 73 and the second between 37 and 43.
        slide_1 = Grow(tree1, slider, tree2_SlideVal);
        checkForParentalCompletion();
    }

    public void OnTree2ValueChange(UiSlider slider)
    {
        slide_2 = Grow(tree2, slider, tree1_SlideVal);
        checkForParentalCompletion();
    }

    public void Silder1ValChanged() => LogOnce(ref Slided, EventName.ParentalControl_dragged_tree2);

    public void Silder2ValChanged() => LogOnce(ref Slided2, EventName.ParentalControl_dragged_tree1);

    public void checkForParentalCompletion()
    {
        // Both must match at the same time: moving a slider off its target clears its flag again.
        if (slide_1 && slide_2)
        {
            // Locked before the wait, so that the player can neither undo the match nor start a
            // second ClosePanel during the half second.
            _slider1.Interactable = _slider2.Interactable = false;
            TouchBlocker.SetActive(true);
            Report(EventName.ParentalControl_success);
            StartRoutine(ClosePanel());
        }
    }

    public IEnumerator ClosePanel()
    {
        yield return Wait.Seconds(PassedSeconds);
        Close(isAuthorizedNotBool.Raise);
    }

    public void OnClickClose(bool val)
    {
        // The flag decides only whether the press is reported; the panel closes either way.
        if (val)
        {
            Controller.previousScreen = BrindleScreenNames.ParentalControlScreen;
            Report(EventName.ParentalControl_closeClk);
        }
        // A second press during the closing tween would raise the failure signal twice.
        closeButton.Interactable = false;
        Close(() =>
        {
            isFailedNotBool.Raise();
            closeButton.Interactable = true;
        });
    }

    public void SetNextScreen(object? screen, Action? action) => action?.Invoke();

    public void SetPreviousScreen(object? screen, Action? action) => action?.Invoke();

    /// <returns>Whether the tree now has the wanted height.</returns>
    private static bool Grow(Node tree, UiSlider slider, float target)
    {
        // A value of 70 scales the tree to 0.7. Against a target of 72 it is 2 away and passes;
        // against 74 it is 4 away and does not.
        var size = slider.Value / FullHeight;
        tree.LocalScale = new(size, size, 1);
        return MathF.Abs(slider.Value - target) <= Tolerance;
    }

    private static void LogOnce(ref bool logged, EventName name)
    {
        if (!logged)
        {
            logged = true;
            Report(name);
        }
    }

    private void Close(Action closed) =>
        Get<TweenPanel>()!
            .Close(() =>
            {
                // Hidden before the callback runs, so listeners find the panel already gone.
                Node.SetActive(false);
                closed();
            });
}

/// <summary>Switches the gate's panel on with its surroundings, and those off again once the panel has closed.</summary>
public sealed class BrindleParentalLockUtility : Component
{
    public Node ChildObject = null!;

    public override void OnActivate()
    {
        ChildObject.SetActive(true);
        StartRoutine(FollowPanel());
    }

    public void checkItemDistance() { }

    private IEnumerator FollowPanel()
    {
        // Watching begins a tenth of a second after the switch-on, then lasts until the child is
        // no longer active.
        yield return Wait.Seconds(0.1f);
        yield return Wait.While(() => ChildObject.IsActive);
        Node.SetActive(false);
    }
}
