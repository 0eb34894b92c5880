namespace Marrowvale.Game.Characters;

/// <summary>Pops when a finger first plucks it from where it has grown.</summary>
public class MagicAnimalSproutRelease : InteractableObject
{
    protected bool m_InCreator;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_InCreator)
        {
            m_InCreator = false;
            OnRelease();
        }
    }

    public override void PostLoad() =>
        m_InCreator = GetAbove<ExchangeObjectInstanceCreator>(includeInactive: true) != null;

    public virtual void OnRelease() => Node.PlaySound(ForestSounds.Floor2.SproutRelease);

    public virtual void SetInCreator() => m_InCreator = true;
}
