namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Keeps an animal from acting by itself while it sits in the tray.</summary>
public class AnimalsAutoSelector : SelificatorBase
{
    public override void SetGui() => Run<AnimalsAutoEmotions>(emotions => emotions.StopAuto());

    public override void SetGame() => Run<AnimalsAutoEmotions>(emotions => emotions.StartAuto());
}
