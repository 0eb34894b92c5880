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
