/*
 * Moves balloons about in front of the poster and pops them. SpawnBalloons creates each one and
 * gives it the corners of the zone through BalloonParams, which also starts it moving; from then
 * on OnFrame bounces it between the edges. BalloonHit stops the balloon and hands it to
 * BalloonDestroyed, which takes it off the manager's list and destroys it after a short tween. The
 * list holds the balloons not yet hit, and so limits how many can be added.
 */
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
            // The check comes before the move, so a balloon may pass the edge by one frame's step
            // before it turns.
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
            // Both speeds are equal and positive, so a balloon sets off diagonally, up and to the
            // right.
            m_SpeedX = m_SpeedY = Rng.Range(0.8f, 1f);
        }
        m_Moving = move;
    }

    public void BalloonHit()
    {
        m_Moving = false;
        m_Anim.SetBool(PopParameter, true);
        // Before BalloonParams has run there is no manager, and the balloon only stops and gets
        // its pop parameter.
        m_BalloonsManager.OrNull()?.BalloonDestroyed(this, m_ColorPart.Tint);
    }

    public void CheckForBounce()
    {
        var leftTop = m_LeftTop.Position;
        var rightBottom = m_RightBottom.Position;
        // Only the edge ahead is tested. With the zone's left at -3, a balloon whose left is at
        // -3.1 turns from -0.9 to 0.9, and does not turn back while it is still outside.
        if (m_SpeedX < 0 ? leftTop.X < m_ZoneEdgeLeftTop.X : rightBottom.X > m_ZoneEdgeRightBot.X)
        {
            m_SpeedX = -m_SpeedX;
        }
        // Top is the greater y, so the comparisons run the other way round from those for x.
        if (m_SpeedY > 0 ? leftTop.Y > m_ZoneEdgeLeftTop.Y : rightBottom.Y < m_ZoneEdgeRightBot.Y)
        {
            m_SpeedY = -m_SpeedY;
        }
    }
}

/// <summary>Lets balloons go in front of the poster after a win, never more than three at a time.</summary>
public class GardensPosterBalloonsManager : Component
{
    private const int MostPerWin = 2;
    private const int MostAtOnce = 3;
    private const float DepthStep = 0.01f;
    private const float PopDelay = 0.1f;
    private const float PopScale = 1.2f;
    private const float PopSeconds = 0.3f;

    public Node m_LeftTop = null!;
    public Node m_RightBottom = null!;
    public Node[] m_SpawnPosition = [];
    public Template m_Bloon = null!;

    private readonly List<Node> m_Balloons = [];

    public override void OnDeactivate()
    {
        for (var i = m_Balloons.Count - 1; i >= 0; i--)
        {
            m_Balloons[i].Destroy();
        }
        // The next activation starts with all three places free.
        m_Balloons.Clear();
    }

    public void NewBalloon() => SpawnBalloons(10);

    public void SpawnBalloons(int winTimes)
    {
        // With two balloons out, a winTimes of 5 adds one: the first limit would allow two, but
        // the list is full at three.
        for (var i = 0; i < Math.Min(winTimes, MostPerWin) && m_Balloons.Count < MostAtOnce; i++)
        {
            var balloon = m_Bloon.Spawn(Rng.Pick(m_SpawnPosition).Position, Quat.Identity, Node);
            m_Balloons.Add(balloon);
            SortBalloons();
            // The zone is read now; if the corners move later, this balloon keeps the old one.
            balloon.Get<GardensPosterBalloon>()?.BalloonParams(m_LeftTop.Position.XY, m_RightBottom.Position.XY, this);
        }
    }

    public void SortBalloons()
    {
        foreach (var (index, balloon) in m_Balloons.Index())
        {
            balloon.Position += Vec3.Forward * (index * DepthStep);
        }
    }

    public void BalloonDestroyed(GardensPosterBalloon balloon, Rgba color)
    {
        // Leaves the list at once, so its place is free while the tween still runs.
        m_Balloons.Remove(balloon.Node);
        Node.PlaySound(GardensSounds.BalloonPop, PopDelay);
        TweenAdaptive
            .Begin(balloon.Node)
            .Stop()
            .LocalScale(Vec3.One * PopScale, PopSeconds, fastFlips: true)
            .FinishMethod(balloon.Node.Destroy)
            .Go();
    }
}
