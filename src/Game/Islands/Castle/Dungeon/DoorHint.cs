namespace Marrowvale.Game.Islands.Castle;

/// <summary>A locked door that rattles at a touch and shows what it needs.</summary>
public class DoorHint : InteractableObject
{
    public StaticHint m_Hint = null!;

    /// <summary>The locks that open this door.</summary>
    public List<SnapperHolder> m_SnapperHolders = [];
    public SoundType[] m_Sounds = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_SnapperHolders.Exists(holder => holder.GetAnySnappedSnapper() != null))
        {
            return;
        }

        m_Hint.StartHint();
        if (m_Sounds.Length > 0)
        {
            Node.PlaySound(m_Sounds[Rng.Range(0, 1000) % m_Sounds.Length]);
        }
    }
}
