namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The ropes of a hanging bed, which jerk at a touch.</summary>
public class HangBedRopes : InteractableObject
{
    public StaticVerletSystem m_System = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_System.AddForce();
    }
}
