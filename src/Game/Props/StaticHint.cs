namespace Marrowvale.Game.Props;

/// <summary>Shows how a prop is used, when it is touched or when the prop asks.</summary>
public class StaticHint : TimedHint
{
    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_ActionDownCatch)
        {
            StartHint();
        }
    }
}

/// <summary>Shows what an object is for while a finger is down on it.</summary>
public class DynamicHint : InteractableObject
{
    public string m_HintTemplate = "";
    public string m_HintKey = "";

    /// <summary>Where the pointer sits.</summary>
    public Node m_Destination = null!;

    /// <summary>The world in which a touch does not start this hint.</summary>
    public string m_DependantWorld = "";

    /// <summary>What the pointer is mirrored about; left empty, the object.</summary>
    public Node? m_Center;
    public float m_Scale = 1.4f;

    protected HintEntity? m_Hint;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (World.Instance.GetWorld() != m_DependantWorld)
        {
            ShowPointer();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        HidePointer();
    }

    public override void ResetState()
    {
        base.ResetState();
        HidePointer();
    }

    public override void OnDeactivate() => HidePointer();

    /// <summary>The child has done it, and needs this hint no more.</summary>
    public void Forget() => HintsManager.Instance.FinalizeKey(m_HintKey);

    /// <returns>The pointer, if this call has made one.</returns>
    protected HintEntity? ShowPointer() =>
        m_Hint is null && (m_Center.OrNull() ?? GetParentObject()?.Node) is { } axis
            ? m_Hint = HintsManager.Instance.StartHint(m_Destination, axis, m_HintTemplate, m_HintKey, 0, m_Scale)
            : null;

    protected void HidePointer()
    {
        m_Hint?.Stop();
        m_Hint = null;
    }
}

/// <summary>A hint that stays, finger or no finger, until its pointer has played a few times.</summary>
public abstract class TimedHint : DynamicHint
{
    /// <summary>Whether a touch starts it. Only a plain <see cref="StaticHint"/> heeds this.</summary>
    public bool m_ActionDownCatch;
    public int m_TimesToRepeat = 2;

    protected Routine? m_TimeRoutine;

    public override void ActionDown(Vec3 mousePosition, int index) => m_Pressed = true;

    public override void ActionUp(Vec3 mousePosition) => m_Pressed = false;

    public virtual void StartHint()
    {
        if (ShowPointer() is { } hint)
        {
            // The timer of a showing that was stopped early must not cut this one short.
            StopRoutine(m_TimeRoutine);
            m_TimeRoutine = StartRoutine(DisableHintTimeMethod(hint.GetLength() * m_TimesToRepeat));
        }
    }

    public virtual IEnumerator DisableHintTimeMethod(float seconds) => Delayed(StopHint, seconds);

    public virtual void StopHint() => HidePointer();
}

/// <summary>A hint that code starts, and that stays until code stops it.</summary>
public class ProceduralHint : StaticHint
{
    public override void ActionDown(Vec3 mousePosition, int index) => m_Pressed = true;

    public override IEnumerator DisableHintTimeMethod(float seconds)
    {
        yield return null;
    }
}
