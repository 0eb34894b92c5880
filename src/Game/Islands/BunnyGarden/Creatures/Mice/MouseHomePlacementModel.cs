namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A field mouse runs home with its load, and in at a door to its right.</summary>
public class MouseHomePlacementModel : HogHomePlacementModel
{
    public MouseHomePlacementModel() => m_InvertFlip = true;

    public override void StartAnimation() => this.Animate(Hog.IsCarrying ? "RunWithFruit" : AnimalSteps.RunClip);

    public override void InAnimation() { }
}
