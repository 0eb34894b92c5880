namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A field mouse comes out of its home, to the left.</summary>
public class MouseHomeOutPlacementModel : HogHomeOutPlacementModel
{
    public MouseHomeOutPlacementModel() => m_InvertFlip = true;
}
