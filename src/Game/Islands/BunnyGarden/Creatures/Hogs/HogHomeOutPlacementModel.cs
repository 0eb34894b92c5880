namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hedgehog comes out of its home, and cannot be touched until it is outside.</summary>
public class HogHomeOutPlacementModel : AutomaticsTrackOutPlacementModel
{
    protected bool m_InvertFlip;

    public override void Construct()
    {
        base.Construct();
        this.Face(right: !m_InvertFlip);
        this.SetReachable(false);
        this.Animate(AnimalSteps.RunClip);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.SetReachable(true);
    }

    public override Node[] GetTrack() => ((HogBehaviourModel)m_Parent).GetHome()!.m_Track;

    public override PlacementModelBase? Finalizing() =>
        m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt, "", new AutomaticsTrackOutMarkParams());
}
