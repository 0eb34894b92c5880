namespace Marrowvale.Game.Kits;

/// <summary>The glass that keeps fingers off a face that has no body yet.</summary>
public class SnowmanDome : AdvancedBehaviour_Old
{
    private const float RaisedBy = 3;
    private const float FaintestAlpha = 0.01f;

    public Node m_DomePhysics = null!;
    public Node m_DomeGraphics = null!;

    private Vec3 cPosition;
    private Vec3 posVisible;
    private Vec3 posInvisible;
    private float m_PrevAlpha = -1;
    private bool m_DomeVisible;

    // Kept relative to the pedestal, which may still be moved into place after this.
    public override void OnCreate()
    {
        posVisible = cPosition = m_DomeGraphics.LocalPosition;
        posInvisible = cPosition + Vec3.Up * RaisedBy;
    }

    public void SetView(SnowmanDomeView view, bool fast)
    {
        m_DomeVisible = view != SnowmanDomeView.NOT_VISIBLE;
        m_DomeGraphics.SetActive(m_DomeVisible);
        m_DomeGraphics.LocalPosition = m_DomeVisible ? posVisible : posInvisible;
        foreach (var body in m_DomePhysics.GetAllBelow<PhysicsBody>())
        {
            body.EnableBy(m_DomeVisible, this.HashKey());
            body.Refresh();
        }
    }

    public void SetGlassAlpha(float a)
    {
        if (a == m_PrevAlpha)
        {
            return;
        }

        m_DomeGraphics.SetActive(a > FaintestAlpha);
        foreach (var glass in m_DomeGraphics.GetAllBelow<Drawable>())
        {
            glass.OwnMaterial.Colour = Rgba.White.WithAlpha(a);
        }
        m_PrevAlpha = a;
    }
}
