/*
 * Sets the trot speed, starts the run clip once the base has been constructed, and answers an
 * interruption by switching to IdleGroundAlt.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hedgehog's trot.</summary>
public class HogMovePlacementModel : AutomaticsMovePlacementModel
{
    public const float TrotSpeed = 1.25f;

    public HogMovePlacementModel() => m_MoveSpeed = TrotSpeed;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.RunClip);
    }

    public override PlacementModelBase? Interupt() => m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt);
}
