namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A magic gun that lets out a swarm of sparkling fliers.</summary>
public class MagicGun1Mount : MagicGunMount
{
    public RandomZigZagReturnHub m_ZigZag = null!;

    public override void ToggleAnim(bool anim) => m_ZigZag.Active(anim);
}
