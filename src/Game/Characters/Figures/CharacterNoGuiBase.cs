namespace Marrowvale.Game.Characters;

/// <summary>A character that never enters the tray.</summary>
public class CharacterNoGuiBase : CharacterBase
{
    public override void MoveObjectToGui() { }

    public override void MoveObjectToGame() { }
}
