namespace Marrowvale.Game.Characters;

/// <summary>Turns a creature round to face the way it is pulled.</summary>
public class FlipObjectDragger : ObjectDragger
{
    private const float PullPerUnit = 4;

    public float m_DirrectionChangeThreshold = 0.6f;

    /// <summary>The rider's seat, which turns with the model.</summary>
    public Node? m_CharacterSnapperHolderTransform;
    public Node? m_Model;

    /// <summary>The art faces the other way.</summary>
    public bool m_Invert;
    public bool m_Flip;

    protected Vec2 m_LastPosition;

    public bool GetFlip() => m_Flip;

    public virtual void SetFlip(bool flip)
    {
        if (flip != m_Flip)
        {
            m_Flip = flip;
            ShowFlip();
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        m_LastPosition = Node.Position.XY;
        base.ActionDown(mousePosition, index);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        var pull = (Node.Position.X - m_LastPosition.X) * PullPerUnit;
        m_LastPosition = Node.Position.XY;
        if ((m_Flip ? -pull : pull) > m_DirrectionChangeThreshold)
        {
            SetFlip(!m_Flip);
        }
    }

    public override void ResetState()
    {
        m_Flip = false;
        m_LastPosition = Vec2.Zero;
        ShowFlip();
    }

    public override StateMicroSaveData? GetState() => new HorseDraggerMSD { Flip = m_Flip };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is HorseDraggerMSD saved)
        {
            // There and back, so that the look is applied even when the flag already matches.
            SetFlip(!saved.Flip);
            SetFlip(saved.Flip);
        }
    }

    private void ShowFlip()
    {
        Face(m_Model);
        Face(m_CharacterSnapperHolderTransform);
        RunChilds<PhysicsBody>(body => body.Refresh());
    }

    private void Face(Node? part)
    {
        if (part != null)
        {
            part.LocalScale = part.LocalScale.WithX(MathF.Abs(part.LocalScale.X) * (m_Invert == m_Flip ? 1 : -1));
        }
    }
}

/// <summary>Which way a creature was facing.</summary>
public class HorseDraggerMSD : StateMicroSaveData
{
    public bool Flip;
}
