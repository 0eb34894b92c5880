/*
 * Keeps a hovering flier open to calls, taking off after the base set-up and landing before the
 * base teardown.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A flier hovering in place.</summary>
public class LeviathanInertionIdlePlacementModel : StandardIdleLeviathatingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.TakeOff();
    }

    public override void Destruct()
    {
        this.Land();
        base.Destruct();
    }
}
