namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Switches the paint gun between single shots and one after another.</summary>
public class GardensPosterModeButton : PushUpInsideDoubleImageButton
{
    public GardensPosterGun m_Gun = null!;

    public override void Do() => m_Gun.InvertAutoMode();
}
