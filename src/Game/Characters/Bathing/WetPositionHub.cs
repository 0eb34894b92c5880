/*
 * Tracks the wet and foamy parts of whoever rests here and works on them every third physics step:
 * dry bodies are made wet again, and patches are taken off from the top. The three lists are
 * filled and emptied together as positions register and leave.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A pool or a puddle: whoever rests in it stays wet and is slowly washed clean.</summary>
public class WetPositionHub : PositionHub
{
    public bool m_SetWet = true;
    public bool m_RemoveDirt = true;

    private readonly List<BubblesEffect> m_BubblesObjects = [];
    private readonly List<WetEffect> m_WetObjects = [];
    private readonly List<PositionBase> m_Objects = [];

    public List<PositionBase> GetObjects() => m_Objects;

    public override void OnRegister(PositionBase p, bool leviathating)
    {
        base.OnRegister(p, leviathating);
        // A position registered twice would otherwise have its parts listed twice and lose patches
        // at double speed.
        if (leviathating || m_Objects.Contains(p))
        {
            return;
        }

        m_BubblesObjects.AddRange(PartsOfMovable<BubblesEffect>(p));
        m_WetObjects.AddRange(PartsOfMovable<WetEffect>(p));
        m_Objects.Add(p);
    }

    public override void OnUnregister(PositionBase p)
    {
        base.OnUnregister(p);
        m_BubblesObjects.RemoveAll(body => body == null || PartsOfMovable<BubblesEffect>(p).Contains(body));
        m_WetObjects.RemoveAll(body => body == null || PartsOfMovable<WetEffect>(p).Contains(body));
        m_Objects.Remove(p);
    }

    public override void OnPhysicsStep()
    {
        // Foam hubs take another step of the same cycle.
        if (AdvancedTime.Instance.m_FixedFrame % 3 != 2)
        {
            return;
        }

        if (m_SetWet)
        {
            // Bodies already wet are left out, because SetOn would rebuild their emitter and
            // restart their time. One that dries out in here is wetted again on the next turn.
            m_WetObjects.FindAll(body => !body.IsOn()).ForEach(body => body.SetOn(true));
        }

        if (m_RemoveDirt)
        {
            // Ten patches on one body take ten turns, or 30 physics steps, to wash off.
            m_BubblesObjects.ForEach(bather =>
                bather.RunChilds<BubblesEffect>(body => body.RemoveSingleBubbleEntityFromTop())
            );
        }
    }
}
