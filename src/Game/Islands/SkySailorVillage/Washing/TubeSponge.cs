/*
 * Passes a rinsing tool's press, movement and release on to its own TubeReach, after the base
 * class has handled them. OnCreate must come first, since it adds the simulation that the touch
 * events drive and OnTearDown clears.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The rinse in a gun's jet.</summary>
public class TubeSponge : Sponge
{
    private readonly TubeReach m_Reach = new();

    public override void OnCreate()
    {
        base.OnCreate();
        m_Reach.Prepare();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Reach.Begin(mousePosition.XY, Node);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Reach.End(mousePosition.XY, Node);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        m_Reach.Follow(mousePosition.XY);
    }

    public override void OnTearDown() => m_Reach.Clear();
}
