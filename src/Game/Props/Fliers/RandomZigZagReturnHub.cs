/*
 * Lets a swarm rest, fly while called and glide back home. Active(true) goes to TakeOff;
 * Active(false) starts the countdown in m_Delay, after which OnFrame moves the fliers home and
 * then silences them. m_Return lets that countdown run, and m_CurBody is the area GetBody hands
 * out. Init sets m_Return with no delay, so the first frames bring the swarm home at high speed.
 */
namespace Marrowvale.Game.Props;

/// <summary>A swarm that sits still, flies up while it is called, and some time later glides home.</summary>
public class RandomZigZagReturnHub : RandomZigZagFlyHub
{
    private const float FirstHomingSpeed = 50;
    private const float HomeDistance = 0.005f;

    public PhysicsCapsule m_PhysicsBodyLand = null!;
    public SoundType m_FliesSound;
    public float m_ReturnDelay = 7;
    public float m_ReturnSpeed = 0.5f;

    private bool m_Active;
    private bool m_Return = true;
    private float m_Delay;
    private float m_Speed;
    private PhysicsCapsule? m_CurBody;
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_CurBody = m_PhysicsBodyLand;
        Array.ForEach(Fliers, flier => flier.OnFirstFrame());
        m_Return = true;
        m_Speed = FirstHomingSpeed;
        m_Audio = Node.PrepareLoop(m_FliesSound);
    }

    public override PhysicsCapsule GetBody() => m_CurBody ??= m_PhysicsBodyLand;

    /// <summary>
    /// Ignores the fade, so this swarm stays opaque and IsEnabled goes by its flight state instead.
    /// </summary>
    public override void PassAlpha(float a) => base.PassAlpha(1);

    public override bool IsEnabled() => m_Active && (!m_Return || m_Delay >= 0);

    public void Active(bool on)
    {
        if (on)
        {
            TakeOff();
        }
        else
        {
            m_Return = true;
            m_Delay = m_ReturnDelay;
            m_Speed = m_ReturnSpeed;
            m_CurBody = m_PhysicsBodyLand;
        }

        Array.ForEach(Fliers, flier => flier.RefreshBody());
    }

    public override void OnFrame()
    {
        if (!m_Return || (m_Delay -= Clock.Delta) >= 0)
        {
            return;
        }

        var everyoneHome = true;
        foreach (var flier in Fliers)
        {
            // The operator &= still calls GlideHome after one flier was not home; && would keep
            // the rest from moving that frame.
            everyoneHome &= GlideHome(flier);
        }

        if (everyoneHome)
        {
            m_Active = m_Return = false;
            SetBuzzing(false);
        }
    }

    private void TakeOff()
    {
        m_CurBody = m_PhysicsBody;
        // Asked before m_Active and m_Delay change: a swarm still in the air flies on from where
        // it is, while a resting or homing one gets StartPosition.
        if (!IsEnabled())
        {
            Array.ForEach(Fliers, flier => flier.StartPosition());
        }

        m_Active = true;
        // Holds off homing even if m_Return is still set, since a frame's time is too small to
        // alter so large a float.
        m_Delay = float.MaxValue;
        SetBuzzing(true);
    }

    /// <returns>Whether the flier is there.</returns>
    private bool GlideHome(RandomZigZagEntity flier)
    {
        var place = flier.Node.LocalPosition;
        var home = flier.GetInitialLocalPosition();
        // Only X and Y decide arrival, but the final step sets the full home position, depth
        // included.
        var arrived = Vec2.Distance(place.XY, home.XY) < HomeDistance;
        flier.Node.LocalPosition = arrived ? home : Vec3.MoveTowards(place, home, m_Speed * Clock.Delta);
        return arrived;
    }

    private void SetBuzzing(bool on)
    {
        foreach (var flier in Fliers.OfType<RandomZigZagEntityWithAnimation>())
        {
            flier.EnableAnimation(on);
        }

        m_Audio?.Pause(!on);
    }
}
