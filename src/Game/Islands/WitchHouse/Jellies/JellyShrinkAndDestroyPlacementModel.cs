namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The end of a jelly that is eaten or binned; it holds still while it shrinks.</summary>
public class JellyShrinkAndDestroyPlacementModel : StandardMoveShrinkDestroyPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.SetWobbling(false);
    }
}
