namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A catch tugs at the hook, out of reach until the line is pulled from the water.</summary>
public class FishingLineSnappedPlacementModel : FishingLinePlacementModelBase
{
    public override void Construct()
    {
        base.Construct();
        m_Logic.PlayHookedAnimation();
        SetProcessing(true);
        EnableHookBodies(false);
        TakeDepthOfWater();
    }

    public override void Update()
    {
        CopyAnimationPosition();
        UpdatePositioner();
    }

    public override void Destruct()
    {
        base.Destruct();
        EnableHookBodies(true);
    }

    private void EnableHookBodies(bool enable) => this.EnableBodiesBelow(Line.GetHookTransform(), enable);
}
