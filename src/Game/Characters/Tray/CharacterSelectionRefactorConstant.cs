namespace Marrowvale.Game.Characters;

/// <summary>The tray row's margin.</summary>
public static class CharacterSelectionRefactorConstant
{
    public const float PrePostWidth = 0.4f;
}
