namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>One guide line between a dragged thing and a holder, with a dot at each end.</summary>
public class SHDynamicLineUpdater : CompositorConnectionLine
{
    /// <summary>The thing's end, then the holder's.</summary>
    public CompositorConnectionMarker[] m_Markers = [];

    private Node m_origSnapper = null!;

    public void SetTransforms(Node sPoint, Node shPoint, Node sOrig)
    {
        m_SnapperTransform = sPoint;
        m_HolderTransform = shPoint;
        m_origSnapper = sOrig;
        Array.ForEach(m_Markers, marker => marker.SetAvailable(true));
    }

    public void BreakSnapper()
    {
        m_SnapperTransform = null;
        Array.ForEach(m_Markers, marker => marker.SetAvailable(false));
    }

    public Node CheckSnapper() => m_origSnapper;

    public override void OnLateFrame()
    {
        base.OnLateFrame();
        if (m_SnapperTransform != null && m_HolderTransform != null)
        {
            // At the line's depth, or the dots would be hidden behind what they mark.
            m_Markers[0].Node.Position = m_SnapperTransform.Position.WithZ(Node.Position.Z);
            m_Markers[1].Node.Position = m_HolderTransform.Position.WithZ(Node.Position.Z);
        }
    }
}
