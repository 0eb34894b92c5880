using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The states of a plant that bears a crop and never falls.</summary>
public class PassiveGardenFlowerBehaviourModel : StandardDynamicBehaviourModel
{
    public PassiveGardenFlowerBehaviourModel() =>
        Add(PlacementStates.PostDrag, typeof(PassiveGardenFlowerEmptyPLacementModel));
}

/// <summary>A plant that has been let go, and stays where it is.</summary>
public class PassiveGardenFlowerEmptyPLacementModel : PlacementModelBase;

/// <summary>A flower that grows its own seeds, and is gone once the last is picked.</summary>
public class PassiveGardenFlower : GardenFlower
{
    private const float GrowSeconds = 0.3f;

    public PassiveGardenSnapperHolder m_Holder = null!;
    public Template m_FlowerSeed = null!;

    public override void FlowerGrowStart()
    {
        // Stopping the tween of an unfinished snap would leave the flower locked halfway into its bed.
        Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
        TweenAdaptive.Begin(Node).Stop().LocalScale(Vec3.One, GrowSeconds).Go();
        while (m_Holder.GetFreeSpotIndex(null) >= 0)
        {
            var seed = ObjectInstanceCreator.StaticCreateObject(m_FlowerSeed, Node.Position, Quat.Identity, 1);
            m_Holder.FastSnap(seed.Get<Snapper>()!);
        }

        base.FlowerGrowStart();
    }

    public void AutoDestroy()
    {
        Get<Snapper>()?.GetSnapperHolder()?.ReleaseForced();
        SceneObjectHelper.SafeDestroyObject(Node);
    }
}

/// <summary>Holds a flower's seeds, and ends the flower with the last of them.</summary>
public class PassiveGardenSnapperHolder : SnapperHolder
{
    public PassiveGardenFlower m_Flower = null!;

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Node.LocalScale = Vec3.One;
        if (GetAnySnappedSnapper() == null)
        {
            m_Flower.AutoDestroy();
        }
    }
}
