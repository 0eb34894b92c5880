namespace Marrowvale.Engine.UI.Inputs;

/// <summary>What buttons, toggles, sliders and fields share: they can be switched off, and they give under a finger.</summary>
public abstract class UiControl : Component, IPressListener
{
    private const float SpringBackSeconds = 0.25f;

    private float _releasedAt = float.NegativeInfinity;

    public bool Interactable { get; set; } = true;

    /// <summary>The picture of the control: the image on its own node unless another is given.</summary>
    public UiImage? Image
    {
        get => field.OrNull() ?? Get<UiImage>();
        set;
    }

    /// <summary>What <see cref="Image"/> shows while the control is held.</summary>
    public Sprite? PressedSprite { get; set; }

    /// <summary>How large it looks while held. Only the picture shrinks: nodes, tweens and touches are unaffected.</summary>
    public float PressedScale { get; set; } = 1;

    /// <summary>How much of it shows while it is not <see cref="Interactable"/>.</summary>
    public float DisabledAlpha { get; set; } = 1;

    /// <summary>A finger went down on it while it was usable.</summary>
    public Signal Pressed { get; } = new();

    public bool IsHeld { get; private set; }

    /// <summary>Whether it runs, and neither it nor a group above has been made non-interactable.</summary>
    public bool IsUsable => Interactable && IsRunning && UiGroup.AllowsUse(Node);

    /// <summary>How large it looks now, on its way back from a press.</summary>
    public float ShownScale
    {
        get
        {
            var recovery = IsHeld ? 0 : (Clock.RealTime - _releasedAt) / SpringBackSeconds;
            return recovery >= 1 ? 1 : Maths.LerpUnclamped(PressedScale, 1, Easing.Apply(Ease.OutBack, recovery));
        }
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (IsUsable)
        {
            Hold(true);
            Pressed.Raise();
        }
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        _releasedAt = IsHeld ? Clock.RealTime : _releasedAt;
        Hold(false);
    }

    public override void OnDeactivate() => Hold(false);

    private void Hold(bool held)
    {
        IsHeld = held;
        Image?.StandIn = held ? PressedSprite : null;
    }
}
