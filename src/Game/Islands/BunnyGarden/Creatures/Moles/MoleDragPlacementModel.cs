/*
 * Puts the mole into its idle clip and sends each behaviour found below its Diamond node into
 * UnMountForced, with a point 0.5 below the mole as the parameter.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A mole that is pulled out of its hole drops its diamond.</summary>
public class MoleDragPlacementModel : InputCharacterDraggingPlacementModel
{
    private const float DropBelow = 0.5f;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        var below = new StandardForcedUnmountPlacementModelParams(GetTransform().Position + Vec3.Down * DropBelow);
        // The Diamond node must exist, but it may be empty, and then nothing is dropped.
        foreach (
            var diamond in m_Parent
                .FindInObjectScope(MoleBehaviourModel.DiamondPoint)!
                .GetAllBelow<BehaviourModelBase>()
        )
        {
            Log.Debug("found " + diamond.Name);
            diamond.CreatePlacementModel(PlacementStates.UnMountForced, "", below);
        }
    }
}
