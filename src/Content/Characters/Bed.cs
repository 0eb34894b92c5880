namespace Marrowvale.Content.Characters;

/// <summary>Who sleeps in it eats nothing: food that is given to them falls beside the bed.</summary>
internal class Bed : SnapperHolderAnimation
{
    private const string SleepKey = "asleep";

    /// <summary>From where it would be out of sight.</summary>
    private const float FarBelow = 1.5f;
    private const float Apart = 1.1f;

    /// <summary>From the hips of somebody who lies there.</summary>
    private const float ToPillow = 1.15f;

    /// <summary>Over the sleeper's legs.</summary>
    private static readonly Vec3 FootEnd = new(0.7f, 0.6f);

    private Vec3 _place;

    public override void Init()
    {
        base.Init();
        _place = m_SnapTransforms[0].LocalPosition;
    }

    public override void Snap(Snapper snapper)
    {
        MakeBed(snapper);
        base.Snap(snapper);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        foreach (var sleeper in GetSnappedSnappers().OfType<Snapper>())
        {
            sleeper.Node.LetEat(false, SleepKey);
        }
    }

    public override void SnapSilent(Snapper snapper)
    {
        Mount[] held =
        [
            .. snapper.GetAllBelow<CharacterTriggerHand>().Select(hand => hand.GetMounted()).OfType<Mount>(),
        ];
        MakeBed(snapper);
        base.SnapSilent(snapper);
        KeepOnLedge(held);
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        snapper.Node.LetEat(false, SleepKey);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Node.LetEat(true, SleepKey);
    }

    /// <summary>A bird, which is no longer than its head and its tail, would be out of sight behind a quilt.</summary>
    private void MakeBed(Snapper guest) =>
        m_SnapTransforms[0].LocalPosition =
            _place
            + (
                m_SnappedObject != null && guest.Node.Has<PrimitiveCharacterAnimator>() ? Vec3.Left * ToPillow : default
            );

    /// <summary>What a sleeper lets go of lands where the feet of somebody upright would be, which is below a bed on a ledge.</summary>
    private void KeepOnLedge(Mount[] dropped)
    {
        var foot = GetParentObject()!.Node.Position + FootEnd;
        foreach (var thing in dropped)
        {
            if (
                thing.Get<BehaviourModelBase>()?.GetCurModel() is StandardGravityPlacementModel fall
                && fall.Surface.Y < foot.Y - FarBelow
            )
            {
                FeetHolder.Drop(thing, foot);
                foot += Vec3.Right * Apart;
            }
        }
    }
}
