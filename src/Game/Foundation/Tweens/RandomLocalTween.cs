namespace Marrowvale.Game.Foundation;

/// <summary>Keeps an object wandering between listed positions, never to the same one twice running.</summary>
public class RandomLocalTween : Component
{
    private const float UnitsPerSecond = 100;

    public int m_LastIndex;
    public List<Vec3> m_Positions = [];
    public TweenLocalPosition m_Tween = null!;

    public override void OnFirstFrame()
    {
        m_Tween = Get<TweenLocalPosition>() ?? Node.Add<TweenLocalPosition>();
        StartNextMove();
    }

    public void StopAnimation() => m_Tween?.onFinished = null;

    private void StartNextMove()
    {
        // With no other position to go to, the draw below would never end.
        if (m_Positions.Count < 2)
        {
            return;
        }
        var previous = m_LastIndex;
        while (m_LastIndex == previous)
        {
            m_LastIndex = Rng.Range(0, m_Positions.Count);
        }
        m_Tween.m_From = Node.LocalPosition;
        m_Tween.m_To = m_Positions[m_LastIndex];
        m_Tween.duration = MathF.Abs(m_Tween.m_To.Y - m_Tween.m_From.Y) / UnitsPerSecond;
        m_Tween.onFinished = StartNextMove;
        m_Tween.Reset();
        m_Tween.Enabled = true;
    }
}
