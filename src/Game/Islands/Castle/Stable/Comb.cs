namespace Marrowvale.Game.Islands.Castle;

/// <summary>A comb, which is heard for as long as it is held, moving or not.</summary>
public class Comb : LoopSoundWhileDragging
{
    public PhysicsSingleCircle? m_Circle;

    public override void ActionStay(Vec3 mousePosition) { }
}
