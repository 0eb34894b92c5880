namespace Marrowvale.Game.Creatures;

/// <summary>The air around a holder, in which a dragged dragon already turns the way it will sit.</summary>
public class ColorDragonSnapZone : InteractableObject
{
    public DragonLeftRightSnapperHolder m_Holder = null!;
    public PhysicsBody m_Body = null!;

    public PhysicsBody GetBody() => m_Body;

    public DragonLeftRightSnapperHolder GetHolder() => m_Holder;
}
