namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A balloon that bounces about in front of the poster until paint pops it.</summary>
public class GardensPosterBalloon : Component
{
    public const string PopParameter = "Pop";

    public Node m_LeftTop = null!;
    public Node m_RightBottom = null!;
    public SpriteView m_ColorPart = null!;
    public Rgba[] m_Colors = [];
    public StateAnimator m_Anim = null!;

    private GardensPosterBalloonsManager? m_BalloonsManager;
    private bool m_Moving;
    private Vec2 m_ZoneEdgeLeftTop;
    private Vec2 m_ZoneEdgeRightBot;
    private float m_SpeedX;
    private float m_SpeedY;

    public override void OnFrame()
    {
        if (m_Moving)
        {
            CheckForBounce();
            Node.Position += new Vec3(m_SpeedX, m_SpeedY) * Clock.Delta;
        }
    }

    public void BalloonParams(Vec2 leftTop, Vec2 rightBottom, GardensPosterBalloonsManager manager)
    {
        m_ZoneEdgeLeftTop = leftTop;
        m_ZoneEdgeRightBot = rightBottom;
        m_BalloonsManager = manager;
        RandomColor();
        ToggleMoving(true);
    }

    public void RandomColor() => m_ColorPart.Tint = Rng.Pick(m_Colors);

    public void ToggleMoving(bool move)
    {
        if (move)
        {
            m_SpeedX = m_SpeedY = Rng.Range(0.8f, 1f);
        }
        m_Moving = move;
    }

    public void BalloonHit()
    {
        m_Moving = false;
        m_Anim.SetBool(PopParameter, true);
        m_BalloonsManager.OrNull()?.BalloonDestroyed(this, m_ColorPart.Tint);
    }

    public void CheckForBounce()
    {
        var leftTop = m_LeftTop.Position;
        var rightBottom = m_RightBottom.Position;
        if (m_SpeedX < 0 ? leftTop.X < m_ZoneEdgeLeftTop.X : rightBottom.X > m_ZoneEdgeRightBot.X)
        {
            m_SpeedX = -m_SpeedX;
        }
        if (m_SpeedY > 0 ? leftTop.Y > m_ZoneEdgeLeftTop.Y : rightBottom.Y < m_ZoneEdgeRightBot.Y)
        {
            m_SpeedY = -m_SpeedY;
        }
    }
}
