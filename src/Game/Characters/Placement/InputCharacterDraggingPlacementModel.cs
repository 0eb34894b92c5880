namespace Marrowvale.Game.Characters;

/// <summary>The drag of a character, who dangles from the finger and counts as in the world except over the tray.</summary>
public class InputCharacterDraggingPlacementModel : InputObjForGUIDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.SetDefaultEmotion(ExpressionType.Neutral_NoSound);
    }

    public override void MoveToGui()
    {
        base.MoveToGui();
        this.UnregisterFromGame();
    }

    public override void MoveToGame()
    {
        base.MoveToGame();
        this.RegisterInGame();
    }

    /// <summary>Being carried along by the camera is no reason to swing.</summary>
    public override void Displace(Vec2 displace)
    {
        base.Displace(displace);
        Run<CharacterDragger>(dragger => dragger.Displace(displace));
    }

    public override void RefreshActionAnimation() => this.PlayDragAnimation();
}
