namespace Marrowvale.Game.Islands.Castle;

/// <summary>The locked door of the bedroom (miegamojo), which shows what it wants when it is touched without a key.</summary>
public class DoorHintMiegamojo : InteractableObject
{
    public ClipPlayer m_Animator = null!;
    public List<SnapperHolder> m_SnaperHolders = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_SnaperHolders.TrueForAll(holder => holder.GetAnySnappedSnapper() == null))
        {
            m_Animator.Play();
        }
    }
}
