using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Characters;

/// <summary>A baby who also rides, with the legs down the mount's flank.</summary>
internal sealed class RidingBabyAnimator : BabyAnimator
{
    public override void SetMainAnimation(string animation)
    {
        base.SetMainAnimation(animation);
        if (animation == Poses.Ride)
        {
            m_Animator?.SetBool(Poses.Ride, true);
        }
    }
}
