namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The spit's crank: the roast stands still for as long as a finger holds it.</summary>
public class ChickenAnimationHandle : InteractableObject
{
    public const string Clip = "ChickenRotate";

    public ClipPlayer m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Animation[Clip]?.Speed = 0;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Animation[Clip]?.Speed = 1;
    }
}
