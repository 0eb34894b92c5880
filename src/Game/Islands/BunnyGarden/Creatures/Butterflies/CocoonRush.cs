namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A cocoon's thread, which shakes when it is tapped.</summary>
public class CocoonRush : InteractableObject
{
    public StaticVerletSystem m_System = null!;

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_System.AddForce();
    }
}
