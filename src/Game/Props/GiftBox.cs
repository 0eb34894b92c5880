namespace Marrowvale.Game.Props;

/// <summary>A wrapped present, which bursts open, leaves its contents and is gone.</summary>
public class GiftBox : InteractableObject
{
    public const string UnpackClip = "GiftUnpack";
    public const float UnpackSeconds = 0.7f;
    private const float FadeSeconds = 0.3f;
    private const float BurstDepth = -30;

    public ClipPlayer m_Animation = null!;

    private bool m_Unpacking;

    private Node Whole => GetParentObject()!.Node;

    public bool IsUnpacking() => m_Unpacking;

    public void Unpack()
    {
        // A doomed box is still under the finger that pulled its ribbon.
        if (m_Unpacking || Whole.IsDoomed)
        {
            return;
        }

        m_Unpacking = true;
        m_Animation.CrossFade(UnpackClip, FadeSeconds);
        StartRoutine(Delayed(Burst, UnpackSeconds));
        (Node.Parent ?? Node).PlaySound(ForestSounds.XMas_Gift_Unpack);
    }

    public override void OnDeactivate() =>
        FinishAtOnce(thing => StaticRunChilds<BehaviourModelBase>(thing, model => model.InstantFinalization()));

    public override void PreSave()
    {
        base.PreSave();
        FinishAtOnce(thing => StaticRunChilds<InteractableObject>(thing, part => part.PreSave()));
    }

    public void SefDestruct()
    {
        m_Unpacking = false;
        StopAllRoutines();
        StaticRun<Snapper>(Whole, snapper => snapper.GetSnapperHolder()?.ReleaseForced(snapper));
        StaticRun<Mount>(Whole, mount => mount.GetTrigger()?.UnMountForcedAll());
        SceneObjectHelper.SafeDestroyObject(Whole);
    }

    private Node[] TakeOutContents() =>
        [.. GetAll<GiftBoxEntity>().SelectMany(contents => contents.Unpack(Whole.Parent!))];

    private void Burst()
    {
        TakeOutContents();
        var place = Whole.Position = Whole.Position.WithZ(BurstDepth);
        StaticRunChildsObjectScope<AchievementMarker>(
            Whole,
            marker =>
            {
                var effect = marker.StartAchievement(AchievementType.XMasGiftUnpack, delay: 0);
                effect?.ResetRoot();
                effect?.GetSceneObject()?.Position = place;
            }
        );
        SefDestruct();
    }

    private void FinishAtOnce(Action<Node> settle)
    {
        if (m_Unpacking)
        {
            Array.ForEach(TakeOutContents(), settle);
            SefDestruct();
        }
    }
}
