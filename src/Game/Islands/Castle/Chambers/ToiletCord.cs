/*
 * Makes a chain follow the finger downwards and flush once per pull. ActionDown sets the starting
 * point, ActionStay moves the chain and may flush, and ActionUp flushes if that has not happened
 * yet, then lets it spring back. m_Flushed carries this between them.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The toilet's chain: every pull flushes once, at its lowest point or else when it is let go.</summary>
public class ToiletCord : InteractableObject
{
    private const float LongestPull = 1.12f;
    private const float FlushingPull = 1.1f;
    private const float SpringBackSeconds = 0.7f;
    private const float ResetSeconds = 0.05f;

    public List<ParticleEmitter> m_Flush = [];
    private Vec3 m_LastPosition;
    private bool m_Flushed;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // Set only at the press, so ActionStay measures the whole pull and not the movement since
        // the last frame.
        m_LastPosition = mousePosition;

        // A chain that is still springing back would fight the finger.
        Get<TweenLocalPosition>()?.Enabled = false;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        var pull = mousePosition - m_LastPosition;
        // A pull of -2 stops at -1.12, and an upward one of 0.5 stays at 0.
        Node.LocalPosition = new(0, Maths.Clamp(pull.Y, -LongestPull, 0), pull.Z);
        if (pull.Y < -FlushingPull && !m_Flushed)
        {
            FlushToilet();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        // This must come before SpringBack, which clears the flag. Even a light tap therefore
        // flushes.
        if (!m_Flushed)
        {
            FlushToilet();
        }

        SpringBack(SpringBackSeconds, UITweener.Method.EaseInOut);
    }

    public override void ResetState()
    {
        base.ResetState();
        SpringBack(ResetSeconds, UITweener.Method.Linear);
    }

    public void FlushToilet()
    {
        m_Flush.ForEach(water => water.Play());
        Node.PlaySound(CastleSounds.Floor3.ToiletFlush);
        m_Flushed = true;
    }

    private void SpringBack(float seconds, UITweener.Method easing)
    {
        // Cleared here so that the next pull can flush again, after a release as after a reset.
        m_Flushed = false;
        TweenLocalPosition.Begin(Node, seconds, Node.LocalPosition, Vec3.Zero, method: easing);
    }
}
