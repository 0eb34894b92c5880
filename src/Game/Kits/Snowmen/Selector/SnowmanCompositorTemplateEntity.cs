/*
 * Hands out a snowman part from the selector and remembers the press until UnPress. SetParent must
 * run before Eject, which takes the compositor from that view.
 */
using Tumbo.Helpers.Timers;

namespace Marrowvale.Game.Kits;

/// <summary>A snowman's part in the selector, which may have to wait for its day.</summary>
public class SnowmanCompositorTemplateEntity : UniversalSelectorEntityBase
{
    public Template m_Template = null!;
    public float m_ParticlesScale = 1;
    public bool m_Locked = true;

    private SnowmanCompositorViewBase? m_Parent;
    private bool m_Pressed;

    public override bool IsPressed() => m_Pressed;

    /// <summary>
    /// An entry without an EventTimer gives null here and stays selectable. With one, the timer's
    /// completion decides, not m_Locked, so a part unlocked silently at load can be picked after
    /// the timer's first tick.
    /// </summary>
    public override bool CanSelect(Vec3 point) => base.CanSelect(point) && Get<EventTimer>()?.IsComplete() != false;

    public override Node Eject(int fingerIndex)
    {
        m_Pressed = true;
        return CompositorTemplateEntity.HandOut(this, m_Template, m_Parent!.GetCompositor(), fingerIndex);
    }

    public void DoLock(bool locked, bool silent)
    {
        m_Locked = locked;
        if (!locked && !silent)
        {
            CompositorTemplateEntity.Sparkle(this, m_ParticlesScale);
            Node.PlaySound(CastleSounds.MagicDust);
        }
    }

    public bool IsLocked() => m_Locked;

    public void UnPress() => m_Pressed = false;

    public void SetParent(SnowmanCompositorViewBase view) => m_Parent = view;
}
