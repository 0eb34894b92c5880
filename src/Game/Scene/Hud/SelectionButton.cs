namespace Marrowvale.Game.Scene;

/// <summary>Opens and closes the character tray.</summary>
public class SelectionButton : HudButton
{
    public override void Do() => CharacterSelection.Instance.TogglePanel();
}
