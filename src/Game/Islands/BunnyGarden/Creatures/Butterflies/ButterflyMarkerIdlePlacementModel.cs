namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A butterfly rests on a tree until it is touched, or the tree is.</summary>
public class ButterflyMarkerIdlePlacementModel : BeePlacementModel
{
    private const float SettleSeconds = 0.2f;

    public override void Construct()
    {
        base.Construct();
        var node = GetTransform();
        TweenAdaptive.Begin(node).LocalPosition(node.LocalPosition.WithZ(0), SettleSeconds).Go();
        this.Animate(AnimalSteps.IdleClip);
        RefreshOwnBodies();
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Animate(AnimalSteps.RunClip);
    }
}
