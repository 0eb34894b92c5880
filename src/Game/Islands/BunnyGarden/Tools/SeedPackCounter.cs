/*
 * Keeps a pack's seed count and carries it through a save as one integer, so a restored pack
 * resumes with what was left.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The seeds that are left in a pack.</summary>
public class SeedPackCounter : InteractableObject
{
    public int m_SeedsLeft = 10;

    public bool HasSeedsLeft() => m_SeedsLeft > 0;

    public int GetSeedsCount() => m_SeedsLeft;

    public void SeedUsed() => m_SeedsLeft--;

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_SeedsLeft };

    public override void ApplyState(StateMicroSaveData data)
    {
        // Null or data of another kind leaves the count as it is.
        if (data is IntMicroSaveData saved)
        {
            m_SeedsLeft = saved.ValueI;
        }
    }
}
