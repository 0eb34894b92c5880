/*
 * Furnishes the disco end of the grottoes floor by looking up named props, giving them behaviour
 * and then putting people and toys at fixed marks. Furnish is the entry point and passes the ball
 * and the two loudspeakers to the helpers. AddBall builds the facets under the rotator and a
 * stream of light spots, and hands the rotator, the spots and their node to one DiscoBall
 * component. That stream and node are shared with a per-frame action, which keeps the source of
 * the spots in place while the node moves.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The last grotto: a mirror ball over a dance floor, two loudspeakers, and a fairy with a key.</summary>
internal static class DiscoGrotto
{
    private const int Facets = 9;
    private const float FacetRadius = 0.76f;

    public static void Furnish(Floor grottoes)
    {
        AddBall(grottoes.Prop("DiscoBall"));
        AddSpeaker(grottoes.Prop("LeftSpeaker"));
        AddSpeaker(grottoes.Prop("RightSpeaker"));

        var fairy = grottoes.Prop("KeyFairy");
        fairy.AddHolder(
            () =>
                new FejaKeySH
                {
                    m_FairyHolding = fairy["Holding"],
                    m_FairyFree = fairy["Free"],
                    m_SnapTransformName = CharacterNeckleTrigger.Mark,
                },
            new() { m_SnapNames = [Toys.NameOf(Trinkets.LuckyKey)], m_SnapSound = CastleSounds.MagicDust }
        );
        fairy.Answers(
            new MotionClip("Twirl", 0.8f).ScaleX("Flight", 1, 0.5, 1, 0.5, 1).MoveY("Flight", 0, 0.25, 0),
            CastleSounds.MagicDust
        );
        grottoes.Put(Trinkets.LuckyKey, at: fairy["Spot"]).Held();

        grottoes.Put(People.Jester, at: grottoes.Mark(38.4f, -4.2f));
        grottoes.Put(GrottoToys.DancingFan, at: grottoes.Mark(35, -4.5f));
        grottoes.Put(Trinkets.StarGlasses, at: grottoes.Mark(36.7f, -4.1f));
        grottoes.Put(Hats.PartyHat, at: grottoes.Mark(32.9f, -4.4f));
    }

    private static void AddBall(Prop ball)
    {
        for (var i = 0; i < Facets; i++)
        {
            // The arms are turned in equal steps about the vertical axis: with nine facets, arm 0
            // stands at 0 degrees, arm 1 at 40 and arm 8 at 320.
            var arm = new Node($"Arm{i}", ball["Rotator"]) { LocalAngles = new(0, 360f * i / Facets, 0) };
            var facet = TerraceWing.Grottoes["facet"].Show(arm);
            // The offset runs along the turned arm's own axis, so one fixed distance spreads the
            // facets into a ring around the rotator.
            facet.LocalPosition = Vec3.Back * FacetRadius;
            // The remainder starts the palette over when it has fewer colours than there are
            // facets, so the palette must not be empty.
            facet.Get<SpriteView>()!.Tint = Hues.Party[i % Hues.Party.Length];
        }
        ball["Beams"].Loops(Liveliness.Every(4).Sway("", 9));

        // The spots of light travel with their node, so their source has to keep stepping back under the ball.
        var space = ball["Sparkles"];
        var spots = space
            .Emits(Bits.Sparkle, Bits.Dot)
            .Stream(22)
            .Within(4.2, 0.65)
            .Living((1.2, 1.8))
            .Sized((0.2, 0.42))
            .Twinkling()
            .Coloured(Hues.Party)
            .Carried()
            .Off();
        space.Add(() =>
            new ActionOnUpdate
            {
                m_Action = () =>
                {
                    // With the node at x = 3 the source is set to x = -2 inside it, so the two add
                    // up to 1 however far the node has gone.
                    spots.ShapePosition = new(1 - space.LocalPosition.X, -2);
                    return false;
                },
            }
        );

        ball.Touchable()
            .Add(() =>
                new DiscoBall
                {
                    m_Rotator = ball["Rotator"],
                    m_RotationSpeed = 90,
                    m_AudioDestination = ball.Root,
                    m_Particles = spots,
                    m_SimulationSpace = space,
                    m_SimulationSpeed = 1.2f,
                    m_Renderer = Dimmable(ball["Ball"]),
                    m_LightsRenderer = Dimmable(ball["Beams"]),
                    m_LightsIntensity = 0.35f,
                }
            );
    }

    private static SpriteView Dimmable(Node picture)
    {
        // A new Material is made on each call, so the ball and its beams are not given the same
        // instance and can be dimmed separately.
        var view = picture.Get<SpriteView>()!;
        view.Material = new Material();
        return view;
    }

    private static void AddSpeaker(Prop speaker)
    {
        // The clip's own Name is passed on as m_AnimName below, so renaming the clip here cannot
        // break the link.
        var thump = new MotionClip("Thump", 0.5f).Looping().Squash("Box", 1, 0.94, 1.04, 1).Scale("Cone", 1, 1.18, 1);
        speaker.SoundsWhileHeld(MountainSounds.Floor2.DiscoBallMusic3);
        speaker.Add(() =>
            new PlayAnimationLoopOnDown { m_AnimationToPlay = speaker.Root.CanPlay(thump), m_AnimName = thump.Name }
        );
        speaker.Add(() =>
            new CreateParticlesOnDown { m_ParticleType = ParticleType.Notes, m_ParticlePosition = speaker["Tune"] }
        );
        speaker.Stirs(new MotionClip("Beat", 0.6f).Squash("", 1, 0.9, 1.06, 0.98, 1)).SoundsOnTouch(PickSounds.Wood);
    }
}
