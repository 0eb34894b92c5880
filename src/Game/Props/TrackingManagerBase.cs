namespace Marrowvale.Game.Props;

/// <summary>Runs short-lived effects that each follow some node.</summary>
public class TrackingManagerBase : AdvancedBehaviour_Old
{
    protected readonly List<TrackingManagerEntityBase> m_Entities = [];

    public override void OnLateFrame()
    {
        for (var i = m_Entities.Count - 1; i >= 0; i--)
        {
            if (!m_Entities[i].LateUpdate())
            {
                m_Entities[i].Destroy();
                m_Entities.RemoveAt(i);
            }
        }
    }

    public void StartEntity(TrackingManagerEntityBase entity) => m_Entities.Add(entity);

    /// <summary>Ends them all, as when the island is left.</summary>
    public void Reset()
    {
        m_Entities.ForEach(entity => entity.Destroy());
        m_Entities.Clear();
    }
}
