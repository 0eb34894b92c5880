using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A toy that works for as long as the child or a character holds it.</summary>
public abstract class MagicGunMount : ArmsUpMount
{
    public abstract void ToggleAnim(bool anim);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        ToggleAnim(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        ToggleAnim(false);
        base.ActionUp(mousePosition);
    }

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        ToggleAnim(true);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        ToggleAnim(false);
    }
}

/// <summary>A magic gun that lets out a swarm of sparkling fliers.</summary>
public class MagicGun1Mount : MagicGunMount
{
    public RandomZigZagReturnHub m_ZigZag = null!;

    public override void ToggleAnim(bool anim) => m_ZigZag.Active(anim);
}

/// <summary>A magic gun that whirs and showers particles.</summary>
public class MagicGun3Mount : MagicGunMount
{
    private const float FadeSeconds = 0.5f;

    public ClipPlayer m_Animation = null!;
    public string m_IdleName = "";
    public string m_RunName = "";
    public Node m_Particles = null!;

    public override void OnActivate() => ToggleAnim(IsMounted());

    public override void ToggleAnim(bool anim)
    {
        m_Animation.CrossFade(anim ? m_RunName : m_IdleName, FadeSeconds);
        m_Particles.SetEmitting(anim);
    }
}
