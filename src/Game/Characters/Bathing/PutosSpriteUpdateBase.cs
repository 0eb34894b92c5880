namespace Marrowvale.Game.Characters;

/// <summary>The small motion of a patch; by itself, none.</summary>
public class PutosSpriteUpdateBase
{
    public virtual void Init(Putos slot) { }

    public virtual void Destruct(Putos slot) { }

    public virtual void Update(Putos slot) { }

    public virtual Vec3 CalcScale(Putos slot, Vec3 scale) => scale;
}
