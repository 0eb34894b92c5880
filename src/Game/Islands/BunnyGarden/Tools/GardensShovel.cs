/*
 * Holding the shovel over a place that can be dug turns that place into a hole once m_DigDurration
 * has run out. The base class chooses the target and calls StartTraget, which arms the timer, and
 * ActionStay counts it down. Losing the target or letting go sets it back to Idle, so a broken-off
 * dig starts over.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The shovel: held over closed ground for a while, it digs a hole.</summary>
public class GardensShovel : GardensDynamicTool<GardensShovelMarker>
{
    public const string RunClip = "Run";
    public const string IdleClip = "Idle";

    private const float FadeSeconds = 0.3f;

    public ClipPlayer m_Animation = null!;
    public float m_DigDurration = 1.8f;

    private float m_DigTime = Idle;
    private bool m_DigAnimation;

    public override void StartTraget(Node t)
    {
        base.StartTraget(t);
        Animate(true);
        m_DigTime = m_DigDurration;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        // Counting before the base call means that the base judges the place with its hole already
        // set.
        if (RunsOut(ref m_DigTime))
        {
            Node.PlaySound(GardensSounds.ShovelDig);
            m_CurTarget!.Get<SeedPlaceVisuals>()?.SetVisual(SeedPlaceVisualsType.Hole);
        }

        base.ActionStay(mousePosition);
    }

    public override void StopAction(bool silent)
    {
        base.StopAction(silent);
        StopDigging();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        // The base reaches StopAction only if there was a target, so this covers letting go
        // without one.
        StopDigging();
    }

    public void Animate(bool a)
    {
        if (a != m_DigAnimation)
        {
            m_Animation.CrossFade(a ? RunClip : IdleClip, FadeSeconds);
            m_DigAnimation = a;
        }
    }

    private void StopDigging()
    {
        Animate(false);
        m_DigTime = Idle;
    }
}
