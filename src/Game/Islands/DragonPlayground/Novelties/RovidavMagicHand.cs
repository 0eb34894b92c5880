namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A hand on a stick, whose finger tip draws in the air wherever it is carried.</summary>
public class RovidavMagicHand : InteractableObject
{
    private const float TrailDepth = -39;
    private const float TrailSeconds = 20;

    public Template m_SourceTemplate = null!;
    public Node m_Finger = null!;

    /// <summary>Left empty, trails belong to the island.</summary>
    public Node? m_Parent;

    private Node? m_Object;

    private Vec3 Tip => m_Finger.Position.WithZ(TrailDepth);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Object = m_SourceTemplate.Spawn(Tip, Quat.Identity);
        m_Object.SetParent(m_Parent);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        m_Object.OrNull()?.Position = Tip;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Object.OrNull()?.Add(() => new SceneObjectLifeTime { EmitingTime = 0, LifeTime = TrailSeconds });
        m_Object = null;
    }
}
