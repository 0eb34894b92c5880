namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The cradle: level while it is carried, and rocking once it is put down.</summary>
public class BabyBedBehaviourModel : StandardDynamicBehaviourModel
{
    private const float StraightenSeconds = 0.2f;

    /// <summary>On the node that rocks.</summary>
    public ClipPlayer m_Animation = null!;

    public BabyBedBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(BabyBedDraggingPlacementModel));
        Add(PlacementStates.PostDrag, typeof(BabyBedRockingPlacementModel));
    }

    public void Drag()
    {
        m_Animation.Stop();
        TweenAdaptive.Begin(m_Animation.Node).LocalRotation(Vec3.Zero, StraightenSeconds).Go();
    }

    public void Rock()
    {
        TweenAdaptive.Begin(m_Animation.Node).Stop();
        m_Animation.Stop();
        m_Animation.Play();
    }
}
