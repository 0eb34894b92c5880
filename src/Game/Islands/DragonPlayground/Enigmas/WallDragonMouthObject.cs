namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The wall dragon's hoard, which it gives away once, gift by gift.</summary>
public class WallDragonMouthObject : ObjectInstanceCreator
{
    public WallDragonSnapperHolder m_Holder = null!;

    /// <returns>Null when all are given.</returns>
    public override Node CreateObject() => m_Index < m_PossibleObjectsToCreate.Count ? CreateObject(m_Index++) : null!;

    /// <summary>A pile would wrap round, and start the list again at the next visit.</summary>
    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is ObjectInstanceCreatorMicroSaveData saved)
        {
            m_Index = Math.Max(saved.Index, 0);
        }
    }

    public void AddObjectIfNeeded()
    {
        if (m_Holder.GetSnappedCount() > 0 || CreateObject() is not { } gift)
        {
            return;
        }

        StaticRun<Snapper>(gift, m_Holder.FastSnap);
        gift.Get<Diamond>()?.CreateRandomDiamond();
    }
}
