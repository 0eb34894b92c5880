using Marrowvale.Game.Islands.Harbour;
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The slots that make a snowman of its parts. It is only ever touched through them.</summary>
internal sealed class SnowmanFrame : Toy
{
    private const float Height = 3.2f;

    public SnowmanFrame(ArtPart art)
        : base(art)
    {
        (Object.m_OnlySelfTracking, Bottom.m_DrawnHeight, Bottom.m_LeviathanHeight) = (true, Height, Height);
        this.WithSlots()
            .Tagged(XmasJacuzziHub.SnowmanTag)
            .Sounds(PickSounds.Ice, DropSounds.Hay)
            .Body(PhysicsBodyType.Snapper, "Whole");
        Add<SnowmanCompositionRootSnapper>();
        Add<SnowmanCompositionRootingCore>(core => core.m_FaceTransform = this["FaceRest"]);
        Add<SnowmanCompositorRooting>(it => (it.BackRoot, it.FrontRoot) = (this["BackRoot"], this["FrontRoot"]));
        AddFace();
    }

    public override Node Finish()
    {
        base.Finish();
        Array.ForEach(
            Array.FindAll(Root.GetAllBelow<PhysicsBody>(), body => body.m_BodyType == PhysicsBodyType.Click),
            body => body.DestroyNow()
        );
        return Root;
    }

    private void AddFace()
    {
        Dressing.Trigger<SnowmanGlassesTrigger>(this["FaceTrigger"], 0.5f);
        this["FaceRest"].Add<SnowmanFaceTrigger>();
        this["LeftEye"].Add<EyesMarker>(eye => eye.Name = EyesMarkerType.Left);
        this["RightEye"].Add<EyesMarker>(eye => eye.Name = EyesMarkerType.Right);

        var laugh = new MotionClip("Laugh", 0.9f).Squash("Model", 1, 0.94, 1.04, 0.96, 1.02, 1).Wobble("Model", 3);
        Add<SnowmanEmotions>(face => face.m_Animation = Root.CanPlay(new MotionClip("Neutral"), laugh));
        Add<CharacterEmotionOnDown>(tickle => tickle.m_Expression = ExpressionType.Laugh);
    }
}
