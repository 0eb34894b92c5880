namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A short rest, after which the snake dragon wants to do something.</summary>
public class SnakeDragonIdlePlacementModelFast : SnakeDragonIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        SetLongTime(Rng.Range(1f, 2f));
    }

    public override void LongNewAction() => Logic.StartNewAction(true);
}
