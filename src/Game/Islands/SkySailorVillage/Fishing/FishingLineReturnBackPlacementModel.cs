namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The hook goes back to its place under the rod, and stays there.</summary>
public class FishingLineReturnBackPlacementModel : FishingLinePlacementModelBase
{
    private Vec3 m_HomePosition;

    public override void Construct()
    {
        base.Construct();
        m_HomePosition = Line.GetHomePosition();
        m_Logic.PlayIdleAnimation();
        SetProcessing(true);
    }

    public override void Update()
    {
        GlideTo(m_HomePosition);
        RefreshHookBodies();
    }
}
