namespace Marrowvale.Game.Scene;

/// <summary>Leads from an island back to the map.</summary>
public class MapButton : HudButton
{
    public override void Do()
    {
        CharacterSelection.Instance.ClosePanel();
        (StateManager.Current as GamePlayState)?.OnMap();
    }
}
