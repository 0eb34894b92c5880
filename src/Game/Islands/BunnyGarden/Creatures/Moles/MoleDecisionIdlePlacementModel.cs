namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A mole that is out of its hole stands where it was put.</summary>
public class MoleDecisionIdlePlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
    }
}
