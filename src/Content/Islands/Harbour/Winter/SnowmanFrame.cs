/*
 * Builds the root toy of a snowman, with slots for the parts, a snapper body and the components
 * that put the parts together. The constructor sets up the body and then calls AddFace, which
 * hangs the face trigger, the eye markers and the laugh on nodes that the art has to supply by
 * name.
 */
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
        Object.m_OnlySelfTracking = true;
        Bottom.m_DrawnHeight = Height;
        Bottom.m_LeviathanHeight = Height;
        // The pedestal's holder in SnowmanStation asks for this same tag, so the two have to
        // change together.
        this.Untouchable()
            .WithSlots()
            .Tagged(XmasJacuzziHub.SnowmanTag)
            .Sounds(PickSounds.Ice, DropSounds.Hay)
            .Body(PhysicsBodyType.Snapper, "Whole");
        Add<SnowmanCompositionRootSnapper>();
        Add(() => new SnowmanCompositionRootingCore { m_FaceTransform = this["FaceRest"] });
        Add(() => new SnowmanCompositorRooting { BackRoot = this["BackRoot"], FrontRoot = this["FrontRoot"] });
        AddFace();
    }

    private void AddFace()
    {
        Dressing.Trigger<SnowmanGlassesTrigger>(this["FaceTrigger"], 0.5f);
        this["FaceRest"].Add<SnowmanFaceTrigger>();
        this["LeftEye"].Add(() => new EyesMarker { Name = EyesMarkerType.Left });
        this["RightEye"].Add(() => new EyesMarker { Name = EyesMarkerType.Right });

        // The squash swings around 1, between 0.94 and 1.04, and ends on 1 so that the model is
        // left at its own size.
        var laugh = new MotionClip("Laugh", 0.9f).Squash("Model", 1, 0.94, 1.04, 0.96, 1.02, 1).Wobble("Model", 3);
        // The neutral clip has no tracks, so it moves nothing by itself.
        Add(() => new SnowmanEmotions { m_Animation = Root.CanPlay(new MotionClip("Neutral"), laugh) });
        Add(() => new CharacterEmotionOnDown { m_Expression = ExpressionType.Laugh });
    }
}
