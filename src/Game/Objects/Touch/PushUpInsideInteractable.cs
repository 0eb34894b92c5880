/*
 * Turns a finger's press, movement and lift into one call of Do, which subclasses override.
 * ActionDown marks the finger as inside, ActionStay keeps that up to date or counts a hold, and
 * ActionUp decides whether to act. TouchEnters and TouchExits carry the visible feedback and set
 * m_Inside, so overrides need to call the base.
 */
namespace Marrowvale.Game.Objects;

/// <summary>A button in the world that acts when the finger is lifted over it.</summary>
public class PushUpInsideInteractable : InteractableObject
{
    private const float HoldSeconds = 0.35f;
    private const float ScaleSeconds = 0.1f;

    public bool m_UseScaling;
    public float m_MaxScale = 1;
    public float m_MinScale = 0.85f;

    /// <summary>It acts only when no other finger is down.</summary>
    public bool m_SingleSystemicTouch;

    /// <summary>It acts wherever the finger is lifted, or by itself after a short hold.</summary>
    public bool m_IgnoreChekingInside;

    protected bool m_Inside;
    protected float m_TimePressed;

    public override void Init()
    {
        if (m_UseScaling && !Node.Has<TweenLocalScale>())
        {
            // Added disabled, so that the node keeps its scale until a touch begins a tween.
            Node.Add(() => new TweenLocalScale { Enabled = false });
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        TouchEnters(mousePosition);
        m_TimePressed = 0;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        if (!m_IgnoreChekingInside)
        {
            RefreshInside(mousePosition);
        }
        else if (m_TimePressed < HoldSeconds && (m_TimePressed += Clock.Delta) >= HoldSeconds)
        {
            Do();
            TouchExits(Vec3.Zero);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        // The hold has already acted and shown the release. Time is counted only when
        // m_IgnoreChekingInside is set, so other buttons stay at 0 and pass.
        if (m_TimePressed >= HoldSeconds)
        {
            return;
        }
        // Tests the lift position itself, as the finger may have moved since the last stay. If it
        // has left, this also calls TouchExits, so the return below leaves nothing pressed.
        RefreshInside(mousePosition);
        if (!m_Inside && !m_IgnoreChekingInside)
        {
            return;
        }
        if (!m_SingleSystemicTouch || InputProcess.Instance.GetTouchCount() == 0)
        {
            Do();
        }
        TouchExits(mousePosition);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Inside = false;
        if (m_UseScaling)
        {
            // Jumps to the resting size without a tween.
            Node.LocalScale = Vec3.One * m_MaxScale;
        }
    }

    public virtual void TouchEnters(Vec3 mousePosition) => ShowPressed(true);

    public virtual void TouchExits(Vec3 mousePosition) => ShowPressed(false);

    /// <summary>What the button does.</summary>
    public virtual void Do() { }

    public void RefreshInside(Vec3 mousePosition)
    {
        var inside = CalcIsInside(mousePosition);
        // Only a crossing of the edge calls enter or exit, so a finger resting in place does not
        // restart the tween each frame.
        if (inside && !m_Inside)
        {
            TouchEnters(mousePosition);
        }
        else if (!inside && m_Inside)
        {
            TouchExits(mousePosition);
        }
        m_Inside = inside;
    }

    public bool CalcIsInside(Vec3 mousePosition) =>
        GetAllBelow<PhysicsBody>()
            .Any(body => body.GetBodyType() == PhysicsBodyType.Click && body.Collides(mousePosition.XY));

    private void ShowPressed(bool inside)
    {
        m_Inside = inside;
        if (m_UseScaling)
        {
            // The sizes are absolute and equal on all axes, not factors of the node's own scale:
            // by default 0.85 under the finger and 1 at rest.
            TweenLocalScale.Begin(Node, ScaleSeconds, Vec3.One * (inside ? m_MinScale : m_MaxScale));
        }
    }
}

/// <summary>A push button with one picture at rest and another under the finger.</summary>
public class PushUpInsideDoubleImageButton : PushUpInsideInteractable
{
    public Node? m_IdleTransform;
    public Node? m_PressedTransform;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        ShowImage(pressed: true);
    }

    public override void TouchExits(Vec3 mousePosition)
    {
        base.TouchExits(mousePosition);
        ShowImage(pressed: false);
    }

    public override void ResetState()
    {
        base.ResetState();
        // The base reset sets m_Inside directly instead of calling TouchExits, so the pictures
        // need their own reset.
        ShowImage(pressed: false);
    }

    private void ShowImage(bool pressed)
    {
        m_PressedTransform.OrNull()?.SetActive(pressed);
        m_IdleTransform.OrNull()?.SetActive(!pressed);
    }
}
