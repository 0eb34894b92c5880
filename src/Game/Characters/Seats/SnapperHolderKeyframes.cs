using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Characters;

/// <summary>Tells a trampoline when the character on it comes down.</summary>
public class SnapperHolderKeyframes : InteractableObject
{
    public const string LandingKey = "Trampoline";

    public CharacterSnapper? m_Snapper;

    public override void AnimationKeyFrame(string key)
    {
        if (key == LandingKey && m_Snapper.OrNull()?.GetSnapperHolder() is Trampoline trampoline)
        {
            trampoline.PlayAnimation();
        }
    }
}
