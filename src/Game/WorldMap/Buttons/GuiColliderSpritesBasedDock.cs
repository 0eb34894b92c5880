namespace Marrowvale.Game.WorldMap;

/// <summary>A button in the world whose sprites fade in and out with its key.</summary>
public class GuiColliderSpritesBasedDock : GuiColliderBasedDock
{
    private const float FadeSpeed = 4;
    private const float UnseenAlpha = 0.001f;

    private static readonly Vec3 OutOfView = new(1000, 1000, 1000);

    public Node m_SpritesTransform = null!;

    /// <summary>Moves the sprites out of view while they are clear, so that they are not drawn at all.</summary>
    public bool m_ScaleOff;

    private float m_Alpha;
    private float m_TargetAlpha;
    private Vec3 m_Position;

    public override void OnCreate()
    {
        if (m_ScaleOff)
        {
            m_Position = m_SpritesTransform.LocalPosition;
            InScreenPosition(false);
        }
        Paint();
    }

    public override void SetVisible(bool visible)
    {
        base.SetVisible(visible);
        m_TargetAlpha = visible ? 1 : 0;
    }

    public override void OnFrame()
    {
        if (m_Alpha == m_TargetAlpha)
        {
            return;
        }
        var wasSeen = m_Alpha > UnseenAlpha;
        m_Alpha = Maths.MoveTowards(m_Alpha, m_TargetAlpha, FadeSpeed * Clock.Delta);
        Paint();
        if (m_ScaleOff && wasSeen != m_Alpha > UnseenAlpha)
        {
            InScreenPosition(!wasSeen);
        }
    }

    public void InScreenPosition(bool e)
    {
        m_SpritesTransform.LocalPosition = e ? m_Position : OutOfView;
        Node.SetActive(false);
        Node.SetActive(true);
    }

    private void Paint() =>
        StaticRunChilds<SpriteView>(m_SpritesTransform, view => view.Tint = Rgba.White.WithAlpha(m_Alpha));
}
