namespace Marrowvale.Game.Scene;

/// <summary>Hides the pieces of a prop that lie outside its window, so that they can be neither seen nor touched.</summary>
public class CameraClipContainer : InteractableObject
{
    public Node m_LeftBottom = null!;
    public Node m_RightTop = null!;

    private readonly List<CameraClipEntity> m_Entities = [];
    private Rect m_Rect;

    public override void Init()
    {
        RunChilds<CameraClipEntity>(m_Entities.Add);
        SetTransforms(m_LeftBottom, m_RightTop);
    }

    public override void PostLoad() => Refresh();

    /// <summary>The same node for both corners shuts the window.</summary>
    public void SetTransforms(Node l, Node r)
    {
        m_LeftBottom = l;
        m_RightTop = r;
        CalcRect();
        Refresh();
    }

    public void CalcRect() => m_Rect = Rect.FromCorners(m_LeftBottom.Position.XY, m_RightTop.Position.XY);

    public void Refresh()
    {
        foreach (var entity in m_Entities)
        {
            entity.SetEnabled(m_LeftBottom != m_RightTop && m_Rect.Overlaps(entity.GetRect()));
        }
    }
}
