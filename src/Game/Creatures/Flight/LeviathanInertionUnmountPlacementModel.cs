namespace Marrowvale.Game.Creatures;

/// <summary>A flier knocked off whoever held it: it glides away, or falls if it cannot fly just now.</summary>
public class LeviathanInertionUnmountPlacementModel : StandardForcedUnmountPlacementModel
{
    public override void Construct()
    {
        Log.Debug(nameof(LeviathanInertionUnmountPlacementModel));
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Gravity))
        {
            base.Construct();
        }
    }
}
