namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The button that gives another pot of paint.</summary>
public class GardensPosterButtonMoreAcrylics : PushUpInsideDoubleImageButton
{
    public PosterAcrylicsGather m_Creator = null!;

    public override void Do() => m_Creator.CreateObject();
}
