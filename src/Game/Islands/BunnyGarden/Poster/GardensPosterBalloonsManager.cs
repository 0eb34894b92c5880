/*
 * Spawns balloons and tracks them in m_Balloons until they are hit or the manager is deactivated.
 * SpawnBalloons is given the number of wins, and passes each balloon the zone to bounce in and a
 * reference to this manager. The balloon calls BalloonDestroyed through it when paint hits.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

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
        m_Balloons.Clear();
    }

    /// <summary>
    /// The 10 is cut to MostPerWin, so at most two appear.
    /// </summary>
    public void NewBalloon() => SpawnBalloons(10);

    public void SpawnBalloons(int winTimes)
    {
        // The list is counted again on each turn: with none out, a third win adds two, and a
        // fourth adds only one if neither was popped.
        for (var i = 0; i < Math.Min(winTimes, MostPerWin) && m_Balloons.Count < MostAtOnce; i++)
        {
            var balloon = m_Bloon.Spawn(Rng.Pick(m_SpawnPosition).Position, Quat.Identity, Node);
            m_Balloons.Add(balloon);
            SortBalloons();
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
        // Taken off the list first, so OnDeactivate passes over a balloon that is already popping.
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
