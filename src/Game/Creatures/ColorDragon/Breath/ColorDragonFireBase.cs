/*
 * Turns a dragon's fire on and off. StartFire and StopFire go through Switch, which sets the
 * emitters, the fade target and the sound at once, while OnFrame moves the alpha of the lines to
 * that target. The ball kind replaces both calls, the frame step and the sound with a timer that
 * spawns balls; the jet uses the base as it is.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The look and sound of one kind of fire: its particles flow, and its lines fade in, while it burns.</summary>
public class ColorDragonFireBase : AdvancedBehaviour_Old
{
    private const float FadePerSecond = 2;
    private const float LeastVisible = 0.01f;
    private const float SoundFadeSeconds = 0.2f;

    public SoundType m_Audio = CastleSounds.Null;
    protected float m_Alpha;
    protected float m_AlphaTarget;
    protected AudioElement? m_AudioElement;
    private LineView[]? _lines;

    /// <summary>
    /// Alpha starts at 0, so this hides the lines before the first fade.
    /// </summary>
    public override void OnFirstFrame() => PassAlpha();

    public virtual void StartFire() => Switch(true);

    public virtual void StopFire() => Switch(false);

    public override void OnFrame()
    {
        if (m_Alpha != m_AlphaTarget)
        {
            // At 2 a second, a full fade takes half a second; turned round midway, it goes on from
            // the present alpha.
            m_Alpha = Maths.MoveTowards(m_Alpha, m_AlphaTarget, FadePerSecond * Clock.Delta);
            PassAlpha();
        }
    }

    public virtual void SetAudio(bool on)
    {
        // The loop is prepared once and then paused or resumed, so stopping the fire doesn't
        // discard it.
        m_AudioElement ??= Node.PrepareLoop(m_Audio, new PauseStopTime(SoundFadeSeconds));
        m_AudioElement?.Pause(!on);
    }

    private void Switch(bool on)
    {
        RunChilds<ParticleEmitter>(emitter => emitter.Emitting = on);
        m_AlphaTarget = on ? 1 : 0;
        SetAudio(on);
    }

    private void PassAlpha()
    {
        foreach (var line in _lines ??= GetAllBelow<LineView>())
        {
            line.Enabled = m_Alpha > LeastVisible;
            line.OwnMaterial.Colour = Rgba.White.WithAlpha(m_Alpha);
        }
    }
}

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
        // The timer restarts from 1 whatever the overshoot, so a ball that is 0.02 seconds late
        // delays the next by as much.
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
        // Placed under the fire's parent first, then let go, so that the dragon's later moves
        // don't carry it along.
        ball.SetParent(null);
        var size = new Vec3(Maths.Sign(ball.LocalScale.X), Maths.Sign(ball.LocalScale.Y), 1);
        ball.LocalScale = size * FirstSize;
        TweenAdaptive.Begin(ball).LocalScale(size, GrowSeconds, fastFlips: true).Go();
        Node.PlaySound(m_Audio);
    }
}

/// <summary>A fire that is a steady jet.</summary>
public class ColorDragonParticlesFire : ColorDragonFireBase;
