/*
 * Moves panels in and out by slide, scale or fade. Show and CloseWith each pick a main tween from
 * showEffect, may add an alpha tween beside it, and store the ids so that the next call can cancel
 * them. Init runs once, through Ready or Show, and records the home position; SlideIn works out
 * the off-place that closing later slides back to. TweenPanel adds delays, reaction scaling and
 * dimming on top of PanelTweenBase.
 */
namespace Brindle.Tween.Utility;

/// <summary>Brings a question's panel or answer button in and out, and gives it its small reactions.</summary>
public class TweenPanel : PanelTweenBase
{
    private const float DimmedAlpha = 0.5f;

    public override void OnActivate()
    {
        // Stops a tween left over from before even when showOnEnable is off and the base starts no
        // new one.
        CancelTween();
        base.OnActivate();
    }

    public void Close(Action? onClose, float delay) => CloseWith(onClose, delay);

    /// <summary>Closes after the same delay with which it shows, so a row leaves in the order in which it came.</summary>
    public void Close() => CloseWith(null, showDelay);

    public void CloseWrong() => CloseWith(null, 0);

    public void ScaleDown(bool cancelTween, float delay) => ScaleTo(ScaledDown, cancelTween, delay);

    public void ScaleUp(bool cancelTween) => ScaleTo(ScaledUp, cancelTween);

    public void AlphaDown(bool cancelTween, float delay)
    {
        if (Ready(cancelTween))
        {
            // Starts from full alpha whatever the present alpha is, and ends at half.
            alphaTweenId = Fade(1, DimmedAlpha, closeTime).Delayed(delay).Id;
        }
    }
}

/// <summary>Shows a panel by sliding, growing or fading it in, and closes it the reverse way.</summary>
public abstract class PanelTweenBase : Component
{
    protected const float ScaledDown = 0.9f;
    protected const float ScaledUp = 1.1f;

    public ShowEffect showEffect;
    public ScaleDimension scaleDimension;
    public bool timeIndependent = true;

    /// <summary>Whether the panel closes by itself, <see cref="DisabledAfter"/> seconds after it is activated.</summary>
    public bool DisabledAnimation;
    public float showTime = 0.4f;
    public float closeTime = 0.3f;
    public float DisabledAfter;
    public float scaleUpDownTime = 0.2f;

    /// <summary>Whether each showing takes the panel's present place as its home.</summary>
    public bool startPositionCanChange;
    public bool showOnEnable;
    public float showDelay;
    public float origX;
    public Ease enableTweenType;
    public bool enableWithAlpha;
    public Ease disableTweenType;
    public bool disableWithAlpha;

    /// <summary>
    /// Holds the latest main or scaling tween; CancelTween reaches only this one and the alpha
    /// tween.
    /// </summary>
    protected int? tweenId;
    protected int? alphaTweenId;

    private UiRect rt = null!;
    private UiGroup? cg;
    private Vec2 origLocalPos;
    private Vec2 startingPos;
    private bool isInited;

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

    /// <summary>The size that the whole panel grows from.</summary>
    protected virtual float SmallestSize => 0;

    public override void OnCreate() => Ready();

    public override void OnActivate()
    {
        if (showOnEnable)
        {
            Show(null);
        }
        if (DisabledAnimation)
        {
            StartRoutine(CloseAfter());
        }
    }

    public virtual void Init()
    {
        isInited = true;
        rt = Node.UiRect;
        cg = Get<UiGroup>();
        if (showEffect == ShowEffect.None)
        {
            // Zero durations make showing and closing without an effect immediate, whatever times
            // were set on the panel.
            showTime = closeTime = 0;
        }
        // The home position, to which a slide returns; it is read again later only if
        // startPositionCanChange is set.
        origLocalPos = rt.AnchoredPosition;
    }

    public void CancelTween()
    {
        ScreenTween.Cancel(tweenId);
        ScreenTween.Cancel(alphaTweenId);
    }

    /// <summary>The scale that a growing panel starts from.</summary>
    public Vec3 GetScale() =>
        scaleDimension switch
        {
            ScaleDimension.ALL => Vec3.One * SmallestSize,
            ScaleDimension.X => new(0, 1, 1),
            ScaleDimension.Y => new(1, 0, 1),
            ScaleDimension.Z => new(1, 1, 0),
            _ => Vec3.One,
        };

    /// <summary>On a panel that has never been in play, the first call only prepares it.</summary>
    public void Show(Action? onComplete = null)
    {
        if (this == null)
        {
            return;
        }
        // This path returns before the node is activated, and onComplete is not called.
        if (!isInited)
        {
            Init();
            return;
        }
        Node.SetActive(true);
        // Comes after the activation, so that a tween which OnActivate may have started through
        // showOnEnable gives way to this one and its callback.
        CancelTween();
        var main = showEffect switch
        {
            ShowEffect.Scale0to1 => Grow(),
            ShowEffect.Alpha => FadeIn(),
            _ => SlideIn(),
        };
        if (enableWithAlpha && showEffect != ShowEffect.Alpha)
        {
            alphaTweenId = Fade(0, 1, showTime).Id;
        }
        tweenId = main.Delayed(showDelay).InRealTime(timeIndependent).Eased(enableTweenType).Then(onComplete).Id;
        Showing();
    }

    /// <summary>
    /// The node is switched off only when the closing tween ends, so the movement stays visible.
    /// </summary>
    public void CloseDisable() => CloseWith(() => Node.SetActive(false), 0);

    public IEnumerator CloseAfter()
    {
        yield return Wait.Seconds(DisabledAfter);
        CloseDisable();
    }

    /// <summary>A showing has just been started.</summary>
    protected virtual void Showing() { }

    /// <summary>
    /// Ends at the scale from which Grow starts. BrindleIntroTweener overrides this to begin from
    /// full size.
    /// </summary>
    protected virtual ScreenTween Shrink() => ScreenTween.Scale(Node, GetScale(), closeTime);

    protected void CloseWith(Action? onClose, float delay)
    {
        if (!Ready(cancelTween: true))
        {
            return;
        }
        var main = showEffect switch
        {
            ShowEffect.Scale0to1 => Shrink(),
            ShowEffect.Alpha => Fade(1, 0, closeTime),
            _ => Slide(origLocalPos, startingPos, closeTime),
        };
        if (disableWithAlpha && showEffect != ShowEffect.Alpha)
        {
            // Only a shrinking panel fades after the delay. A sliding one closed with a delay of
            // 0.5 fades from 0 to 0.3 seconds and slides from 0.5 to 0.8, at the default
            // closeTime.
            alphaTweenId = Fade(1, 0, closeTime).Delayed(showEffect == ShowEffect.Scale0to1 ? delay : 0).Id;
        }
        tweenId = main.Delayed(delay).InRealTime(timeIndependent).Eased(disableTweenType).Then(onClose).Id;
    }

    /// <summary>Prepares the panel for a new tween.</summary>
    /// <returns>False when it has been destroyed.</returns>
    protected bool Ready(bool cancelTween = false)
    {
        if (this == null)
        {
            return false;
        }
        if (!isInited)
        {
            Init();
        }
        if (cancelTween)
        {
            CancelTween();
        }
        return true;
    }

    protected void ScaleTo(float size, bool cancelTween, float delay = 0)
    {
        if (Ready(cancelTween))
        {
            // The size is absolute, so scaling down twice still ends at 0.9. If cancelTween is
            // false, an earlier tween keeps running but its id is lost here.
            tweenId = ScreenTween.Scale(Node, Vec3.One * size, scaleUpDownTime).Delayed(delay).Id;
        }
    }

    protected ScreenTween Fade(float from, float to, float seconds) =>
        ScreenTween.Value(Node, from, to, seconds, SetAlpha);

    /// <summary>
    /// Without a UiGroup nothing fades, yet the tween still runs its time and its callback.
    /// </summary>
    private void SetAlpha(float alpha) => cg.OrNull()?.Alpha = alpha;

    private ScreenTween Grow()
    {
        // Set at once, so the panel waits out showDelay at its smallest instead of at full size.
        Node.LocalScale = GetScale();
        return ScreenTween.Scale(Node, Vec3.One, showTime);
    }

    private ScreenTween FadeIn()
    {
        SetAlpha(0);
        return Fade(0, 1, showTime);
    }

    private ScreenTween SlideIn()
    {
        if (startPositionCanChange)
        {
            // The caller must have put the panel in its proper place before showing it, as the
            // present position becomes home.
            origLocalPos = rt.AnchoredPosition;
        }
        // A panel 400 wide with its home at x 100 and FromLeft starts at x -300. With None,
        // startingPos stays unchanged.
        startingPos = showEffect switch
        {
            ShowEffect.FromLeft => origLocalPos + Vec2.Left * rt.Width,
            ShowEffect.FromRight => origLocalPos + Vec2.Right * rt.Width,
            ShowEffect.FromUp => origLocalPos + Vec2.Up * rt.Height,
            ShowEffect.FromBottom => origLocalPos + Vec2.Down * rt.Height,
            _ => startingPos,
        };
        return Slide(startingPos, origLocalPos, showTime);
    }

    private ScreenTween Slide(Vec2 from, Vec2 to, float seconds)
    {
        // Jumps to the start immediately, so the panel does not sit at its destination during the
        // tween's delay.
        rt.AnchoredPosition = from;
        return ScreenTween.Value(Node, from, to, seconds, place => rt.AnchoredPosition = place);
    }
}
