namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The base of the states of bees, butterflies and small birds.</summary>
public class BeePlacementModel : StandardStandardPostDragPlacementModel
{
    private const float UprightSeconds = 0.2f;

    public override void Construct() =>
        FreshTween().LocalScale(Vec3.One, UprightSeconds).LocalRotation(Vec3.Zero, UprightSeconds).Go();

    /// <summary>Breaks off whatever the flier is doing.</summary>
    public virtual void Interupt(PlacementModelBaseParams? parameters) =>
        m_Parent.CreatePlacementModel(PlacementStates.PostDrag, "", parameters);
}
