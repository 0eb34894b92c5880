/*
 * Counts down in OnFrame while the fire is on and, at zero, launches a growing ball and sets the
 * timer again; StartFire and StopFire just set that timer.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A fire that is spat out in balls, one a second.</summary>
public class ColorDragonBallFire : ColorDragonFireBase
{
    private const float SecondsToFirstBall = 0.5f;
    private const float SecondsBetweenBalls = 1;
    private const float FirstSize = 0.5f;
    private const float GrowSeconds = 0.5f;

    public Template m_Ball = null!;

    /// <summary>Seconds to the next ball; negative while the fire is off.</summary>
    private float m_Fire = float.MinValue;

    public override void StartFire() => m_Fire = SecondsToFirstBall;

    public override void StopFire() => m_Fire = float.MinValue;

    public override void OnFrame()
    {
        // The first test keeps the negative off value from counting down and firing.
        if (m_Fire > 0 && (m_Fire -= Clock.Delta) <= 0)
        {
            CreateBall();
            m_Fire = SecondsBetweenBalls;
        }
    }

    public override void SetAudio(bool on) { }

    private void CreateBall()
    {
        var ball = m_Ball.Spawn(Node.Parent);
        SceneObjectHelper.Identity(ball);
        ball.SetParent(null);
        // Keeps the flip of each axis and drops its size: a scale of -2 becomes -1, and the ball
        // grows to it from -0.5.
        var size = new Vec3(Maths.Sign(ball.LocalScale.X), Maths.Sign(ball.LocalScale.Y), 1);
        ball.LocalScale = size * FirstSize;
        TweenAdaptive.Begin(ball).LocalScale(size, GrowSeconds, fastFlips: true).Go();
        Node.PlaySound(m_Audio);
    }
}
