/*
 * Remembers the brush in contact and, while the tube is held, gives it paste as soon as it has
 * none.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A tube that puts paste on the bare toothbrush that it is held against.</summary>
public class ToothPaste : InteractableObject
{
    private ToothBrush? m_Brush;

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        if (m_Brush != null && !m_Brush.HasPaste())
        {
            m_Brush.EnableToothPaste(true, silent: false);
            Node.PlaySound(CastleSounds.Floor3.Shampoo);
        }
    }

    /// <summary>
    /// A remembered brush takes precedence over a newly touched one.
    /// </summary>
    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider) =>
        m_Brush = m_Brush.OrNull() ?? p.GetRoot().Get<ToothBrush>();

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        // Other bodies may leave without effect; only the root that holds the remembered brush
        // clears it.
        if (p.GetRoot().GetAll<ToothBrush>().Contains(m_Brush))
        {
            m_Brush = null;
        }
    }
}
