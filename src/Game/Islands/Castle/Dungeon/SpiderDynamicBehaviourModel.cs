namespace Marrowvale.Game.Islands.Castle;

/// <summary>The states of a spider on a thread, whose parent node is its anchor.</summary>
public class SpiderDynamicBehaviourModel : StandardStaticBehaviourModel
{
    /// <summary>The state in which a prop has pulled the spider up and holds it.</summary>
    public const string Animation = "Animation";

    /// <summary>Where it rests, seen from the anchor: negative is lower.</summary>
    public float m_DownDistance;

    /// <summary>The height of its bobbing.</summary>
    public float m_Interval = 1;

    public SpiderDynamicBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(SpiderDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(SpiderReturnPlacementModel));
        Add(PlacementStates.IdleGround, typeof(SpiderIdlePlacementModel));
        Add(Animation, typeof(SpiderAnimationPlacementModel));
    }

    public override void PostLoad() => CreatePlacementModel(PlacementStates.IdleGround);

    public float GetDownDistance() => m_DownDistance;

    public float GetInterval() => m_Interval;
}
