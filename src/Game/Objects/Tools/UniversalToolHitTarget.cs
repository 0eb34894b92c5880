namespace Marrowvale.Game.Objects;

/// <summary>Something that a pick or a chisel works on.</summary>
public class UniversalToolHitTarget : AdvancedBehaviour_Old
{
    public virtual void Hit(Vec3 position) { }

    public virtual bool IsAvailable() => true;
}
