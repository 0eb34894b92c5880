/*
 * Runs one main tween at a time on a panel's position, scale or alpha, picked by showEffect. Init
 * must have run first, since it fetches the rect and the group and records the home position; Show
 * and BeginClosing then cancel what is running, start the new tween and keep its id in tweenId.
 * Subclasses add a fade through the two Alongside hooks, which are called after the main tween has
 * started. Closing a sliding panel reuses the startingPos that the last Show worked out.
 */
namespace Marrowvale.Learning.Shell.Motion;

/// <summary>Shows a panel by sliding, growing or fading it in, and closes it the reverse way.</summary>
public abstract class PanelTween : Component
{
    public ShowEffect showEffect;
    public ScaleDimension scaleDimension;
    public bool timeIndependent = true;

    /// <summary>Closes by itself, <see cref="DisabledAfter"/> seconds after it is activated.</summary>
    public bool DisabledAnimation;
    public float showTime = 0.4f;
    public float closeTime = 0.3f;
    public float DisabledAfter;

    /// <summary>Wherever the panel is when it is shown becomes its home.</summary>
    public bool startPositionCanChange;
    public bool showOnEnable;
    public float showDelay;
    public float origX;
    public Ease enableTweenType = Ease.Linear;
    public Ease disableTweenType = Ease.Linear;

    [Transient]
    public Vec2 origLocalPos;

    protected UiRect rt = null!;
    protected UiGroup? cg;
    protected Vec2 startingPos;
    protected bool isInited;
    protected int? tweenId;

    public enum ShowEffect
    {
        None,
        FromLeft,
        FromRight,
        FromUp,
        FromBottom,
        Scale0to1,
        Alpha,
    }

    public enum ScaleDimension
    {
        ALL,
        X,
        Y,
        Z,
    }

    /// <summary>The size from which the whole panel grows.</summary>
    protected virtual float SmallestSize => 0.6f;

    public override void OnCreate() => EnsureInited();

    public override void OnActivate()
    {
        if (showOnEnable)
        {
            Show();
        }

        if (DisabledAnimation)
        {
            StartRoutine(CloseAfter());
        }
    }

    public virtual void Init()
    {
        isInited = true;
        (rt, cg) = (Node.UiRect, Get<UiGroup>());
        // None still takes the slide path in Show and BeginClosing, but with both durations at
        // zero, whatever was set before.
        if (showEffect == ShowEffect.None)
        {
            showTime = closeTime = 0;
        }

        origLocalPos = rt.AnchoredPosition;
    }

    public virtual void CancelTween() => ScreenTween.Cancel(tweenId);

    /// <summary>On a panel that has never been active, the first call only prepares it.</summary>
    public virtual void Show(Action? onComplete = null)
    {
        if (!isInited)
        {
            Init();
            return;
        }

        Node.SetActive(true);
        // Two running tweens would write the same property against each other. The call is
        // virtual, so a subclass's fade stops too.
        CancelTween();
        var tween = showEffect switch
        {
            ShowEffect.Scale0to1 => Grow(),
            ShowEffect.Alpha => FadeIn(),
            _ => SlideIn(),
        };
        tweenId = tween.Delayed(showDelay).InRealTime(timeIndependent).Eased(enableTweenType).Then(onComplete).Id;
        // With Alpha the main tween already drives the group's alpha, and a second fade would
        // compete with it.
        if (showEffect != ShowEffect.Alpha)
        {
            FadeInAlongside();
        }
    }

    public virtual void Close() => Close(null);

    public virtual void Close(Action? onClose) => BeginClosing(onClose, delay: 0, fromFullSize: true);

    /// <summary>
    /// The node is switched off when the tween completes, not at the call. It may be gone by then,
    /// hence OrNull.
    /// </summary>
    public void CloseDisable() => Close(() => Node.OrNull()?.SetActive(false));

    public IEnumerator CloseAfter()
    {
        yield return Wait.Seconds(DisabledAfter);
        CloseDisable();
    }

    /// <summary>
    /// Serves as the start of growing and the end of shrinking. ALL with a SmallestSize of 0.6
    /// gives (0.6, 0.6, 0.6), while X gives (0, 1, 1), so the panel unfolds along that axis alone.
    /// </summary>
    public Vec3 GetScale() =>
        scaleDimension switch
        {
            ScaleDimension.ALL => Vec3.One * SmallestSize,
            ScaleDimension.X => new(0, 1, 1),
            ScaleDimension.Y => new(1, 0, 1),
            ScaleDimension.Z => new(1, 1, 0),
            _ => Vec3.One,
        };

    /// <summary>False for a panel that is gone.</summary>
    protected bool EnsureInited()
    {
        if (this != null && !isInited)
        {
            Init();
        }

        return this != null;
    }

    protected void BeginClosing(Action? onClose, float delay, bool fromFullSize)
    {
        if (!EnsureInited())
        {
            return;
        }

        CancelTween();
        var tween = showEffect switch
        {
            ShowEffect.Scale0to1 => Shrink(fromFullSize),
            ShowEffect.Alpha => Fade(1, 0, closeTime),
            _ => Slide(origLocalPos, startingPos, closeTime),
        };
        tweenId = tween.Delayed(delay).InRealTime(timeIndependent).Eased(disableTweenType).Then(onClose).Id;
        if (showEffect != ShowEffect.Alpha)
        {
            // A shrink hands its delay on, so both start together; beside a slide the fade starts
            // at once.
            FadeOutAlongside(showEffect == ShowEffect.Scale0to1 ? delay : 0);
        }
    }

    protected virtual void FadeInAlongside() { }

    protected virtual void FadeOutAlongside(float delay) { }

    /// <summary>
    /// The group is optional: without one the tween still runs for its full time and changes
    /// nothing.
    /// </summary>
    protected ScreenTween Fade(float from, float to, float seconds) =>
        ScreenTween.Value(this, from, to, seconds, alpha => cg.OrNull()?.Alpha = alpha);

    private ScreenTween FadeIn()
    {
        cg.OrNull()?.Alpha = 0;
        return Fade(0, 1, showTime);
    }

    private ScreenTween Grow()
    {
        Node.LocalScale = GetScale();
        return ScreenTween.Scale(Node, Vec3.One, showTime);
    }

    private ScreenTween Shrink(bool fromFullSize)
    {
        // False shrinks from the present scale, without first jumping to full size.
        if (fromFullSize)
        {
            Node.LocalScale = Vec3.One;
        }

        return ScreenTween.Scale(Node, GetScale(), closeTime);
    }

    private ScreenTween SlideIn()
    {
        if (startPositionCanChange)
        {
            origLocalPos = rt.AnchoredPosition;
        }

        // The start lies one panel size away from home. With home (0, 0) and a width of 300,
        // FromLeft starts at (-300, 0).
        startingPos = showEffect switch
        {
            ShowEffect.FromLeft => origLocalPos - new Vec2(rt.Width, 0),
            ShowEffect.FromRight => origLocalPos + new Vec2(rt.Width, 0),
            ShowEffect.FromUp => origLocalPos + new Vec2(0, rt.Height),
            ShowEffect.FromBottom => origLocalPos - new Vec2(0, rt.Height),
            _ => startingPos,
        };
        return Slide(startingPos, origLocalPos, showTime);
    }

    private ScreenTween Slide(Vec2 from, Vec2 to, float seconds)
    {
        // Placed at once, before any delay set on the tween, so a panel with a showDelay waits at
        // its start.
        rt.AnchoredPosition = from;
        return ScreenTween.Value(this, from, to, seconds, position => rt.AnchoredPosition = position);
    }
}
