namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A caught fish, which swims off when it is put back into the ocean.</summary>
public class FishBehaviourModel : StandardDynamicBehaviourModel
{
    public FishBehaviourModel() => Add(PlacementStates.IdleOcean, typeof(FishShrinkAndDestroyPlacementModel));
}

/// <summary>A fish dives out of sight for good.</summary>
public class FishShrinkAndDestroyPlacementModel : StandardDynamicPlacementModel
{
    private const float EndScale = 0.05f;
    private const float Seconds = 0.3f;

    public override void Construct()
    {
        m_Parent.LockBySession("Destroy_" + this.HashKey());
        FreshTween().LocalScale(Vec3.One * EndScale, Seconds).FinishMethod(AllTweensFinished).Go();
    }

    public override void InstantFinalization() => AllTweensFinished();

    public override void AllTweensFinished() => SceneObjectHelper.SafeDestroyObject(GetTransform());
}
