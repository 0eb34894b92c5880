namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A toy ray gun that shines under a finger and in a character's hand.</summary>
public class LazerGunsToggler : ArmsUpMount
{
    public const string Active = "Active";

    public StateAnimator m_Anim = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Shine(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Shine(IsMounted());
    }

    // The hand that holds the ray may not have claimed it yet.
    public override void PostLoad() => Shine(IsMounted() || GetTrigger() != null);

    public override void OnMounted(CharacterTrigger trigger)
    {
        base.OnMounted(trigger);
        Shine(true);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        Shine(m_Pressed);
    }

    private void Shine(bool on) => m_Anim.SetBool(Active, on);
}
