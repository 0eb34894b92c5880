namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Stills a super egg in the tray; only standing on the ground starts it again.</summary>
public class SuperEggAutoEmotionsSelector : AnimalsAutoSelector
{
    public override void SetGame() { }
}
