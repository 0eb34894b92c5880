namespace Marrowvale.Game.Characters.Figures;

/// <summary>A character that never enters the tray.</summary>
public class CharacterNoGuiBase : CharacterBase
{
    public override void MoveObjectToGui() { }

    public override void MoveObjectToGame() { }
}
