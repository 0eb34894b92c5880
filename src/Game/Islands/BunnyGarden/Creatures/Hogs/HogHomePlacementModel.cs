namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hedgehog runs home and in at the door.</summary>
public class HogHomePlacementModel : AutomaticsMoveAndTrackPlacementModel
{
    /// <summary>The way in leads to the right, not to the left.</summary>
    protected bool m_InvertFlip;

    protected HogBehaviourModel Hog => (HogBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        StartAnimation();
    }

    public override Vec3 GetFinalPosition() => Hog.GetHome()!.GetHomePosition();

    public override Node[] GetTrack() => Hog.GetHome()!.m_Track;

    public override void EndPointReached()
    {
        base.EndPointReached();
        InAnimation();
        this.Face(right: m_InvertFlip);
    }

    public override PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);

    public virtual void StartAnimation() => this.Animate(AnimalSteps.RunClip);

    public virtual void InAnimation()
    {
        if (Hog.IsCarrying)
        {
            this.Animate("RunHome");
        }
    }
}
