namespace Marrowvale.Game.Islands.WitchHouse.Statues;

/// <summary>Keeps the spells that make a character a statue of stone or gold.</summary>
public class CharacterMaterializer : InteractableObject
{
    /// <summary>The first is playing, and at most one more waits behind it.</summary>
    [Transient]
    public List<MaterializerBase> m_Materializers = [];

    public MaterializerBase? GetCurientMaterializer() => m_Materializers.LastOrDefault();

    /// <summary>A statue keeps its pose in the tray.</summary>
    public void ToSelectificator()
    {
        if (GetCurientMaterializer() is SimpleAdditionalTextureMaterializer effect && effect.GetDirection() > 0)
        {
            Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Hold));
        }
    }
}
