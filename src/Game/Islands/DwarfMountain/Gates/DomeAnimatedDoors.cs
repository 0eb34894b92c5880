namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A glass dome with a lock: what is under it can be seen, but reached only while it is open.</summary>
public class DomeAnimatedDoors : AnimatedDoors
{
    public Node m_InsideTransform = null!;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        this.EnableBodiesBelow(m_InsideTransform, on);
    }
}
