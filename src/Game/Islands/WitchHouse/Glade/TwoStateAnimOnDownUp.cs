namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Something that is open for as long as a finger is on it.</summary>
public class TwoStateAnimOnDownUp : InteractableObject
{
    public OptiTwoStateAnimation m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Open();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Close();
    }

    public virtual void Open() => m_Animation.Play(true, fast: false);

    public virtual void Close() => m_Animation.Play(false, fast: false);
}
