/*
 * Sets up the green hand and turns the wing's plain pool into one that can change colour. The
 * GreenHandCenter is the hub: it holds the water pictures, the bubbles, the pot holder, the ground
 * layer and the position hub. The holder and the hub point back to it, so it is made first and its
 * remaining fields are filled in as the other parts appear. Events in the hand's clips call
 * GardensGreenAnimHelper, which knows both the centre and the holder.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The pool that dyes whatever swims in it, and the green hand that stirs paint into it.</summary>
internal static class PaintPool
{
    private const float GleamAlpha = 0.85f;

    /// <summary>How high up its stalk the green hand bends, and how long it makes itself to reach the water.</summary>
    private const double Elbow = 1.4;
    private const double Stretch = 1.65;
    /// <summary>
    /// How far the stalk's bend moves when the stalk is stretched: 1.4 * (1.65 - 1) = 0.91. The
    /// clip scales only "Arm/Stalk", so the palm has to be moved by this amount to stay on its end.
    /// A change to Elbow or Stretch carries over by itself.
    /// </summary>
    private const double StretchedBy = Elbow * (Stretch - 1);
    private const double BehindWaves = 0.6;

    private static Rgba CleanWater => Rgba.Hex("#96dcee");

    /// <summary>
    /// The events are found by method name on the helper that AddTo puts on the hand. In the throw,
    /// DropHeldObj comes at 0.57, just before the arm reaches -30 at 0.6, so the pot leaves during
    /// the swing. In the dip, the stalk's and the palm's keys share their times, 0.08, 0.27 and
    /// 0.8; move them together or the palm comes off the stalk.
    /// </summary>
    private static MotionClip[] Gestures =>
        [
            new MotionClip(GreenHandCenter.IdleClip, 3.6f).Looping().Sway("Arm", 3).Sway("Palm", 6).Lagging(0.15),
            // The hand stretches over the rim, and dips behind the waves.
            new MotionClip(GreenHandCenter.GoInClip, 3.6f)
                .Turn("Arm", 0, (0.08, -8), (0.27, 54), (0.42, 48), (0.55, 56), (0.68, 48), (0.8, 54), 0)
                .ScaleY("Arm/Stalk", 1, (0.08, 0.95), (0.27, Stretch), (0.8, Stretch), 1)
                .MoveY("Palm", 0, (0.08, -0.05 * Elbow), (0.27, StretchedBy), (0.8, StretchedBy), 0)
                .Turn("Palm", 0, (0.1, -14), (0.27, 102), (0.42, 114), (0.55, 98), (0.68, 114), (0.8, 102), 0)
                .MoveZ("Palm", 0, (0.1, BehindWaves), (0.9, BehindWaves), 0)
                .Scale("Palm", 1, (0.1, 1), (0.27, 0.7), (0.8, 0.7), (0.92, 1), 1)
                .Show("Stirring", from: 0.26, to: 0.84)
                .Event(0.99, nameof(GardensGreenAnimHelper.HandGoInFinished)),
            new MotionClip(GreenHandCenter.ThrowAwayClip, 1.5f)
                .Turn("Arm", 0, (0.2, 0), (0.45, 24), (0.6, -30), (0.8, 6), 0)
                .Turn("Palm", 0, (0.45, 12), (0.62, -28), 0)
                .Event(0.57, nameof(GardensGreenAnimHelper.DropHeldObj))
                .Event(0.99, nameof(GardensGreenAnimHelper.ThrowAwayInFinished)),
        ];

    public static void AddTo(Floor wing, GardensPosterProgress board)
    {
        var hand = wing.Prop("GreenHand").SoundsOnTouch(PickSounds.Hay).LetsScroll();
        var centre = hand.Add<GreenHandCenter>(it =>
        {
            // The current and the original colour start equal, and the pictures and both emitters
            // below get the same tint, so the pool looks uniform before any paint goes in.
            it.m_Color = it.m_OriginalColor = CleanWater;
            it.m_WaterSprite = wing.Picture("PoolWater");
            it.m_WaterSprite2 = wing.Picture("PoolGleam");
            it.m_WaterSprite.Tint = CleanWater;
            it.m_WaterSprite2.Tint = CleanWater.WithAlpha(GleamAlpha);
            it.m_Animation = hand.Root.Plays(Gestures);
            it.m_Particles1 = wing["PoolBubbles"].Bubbles().Stream(3).Within(2.4, 0.15).Coloured(CleanWater);
            it.m_Particles2 = hand["Stirring"].Drops().Stream(30).Outwards((1.5, 3)).Coloured(CleanWater);
        });
        // Takes only toys that carry the pot tag. The holder is given the centre here, and the
        // centre gets the holder just below, once it exists.
        var palm = hand.AddHolder(
            () =>
                new GardensGreenHandSH
                {
                    m_Center = centre,
                    m_SnapTransformName = BottomSnapperHolder.BottomMark,
                    m_DropPos = Thing.Over(wing, wing.Art["Bank"]).AddBodies(PhysicsBodyType.Others)[0],
                },
            new() { m_SnapTags = [PaintToys.PotTag] }
        );
        centre.m_Holder = palm;
        hand.Add(() => new GardensGreenAnimHelper { m_HandCenter = centre, m_HandSH = palm });
        // The search includes inactive nodes. Its result is not checked, so a pool without a
        // GroundSubLayer fails at once inside MakeDyeing.
        MakeDyeing(wing["Pool"].GetBelow<GroundSubLayer>(includeInactive: true)!, centre, board);

        hand.Stirs(new MotionClip("Rustle", 0.7f).Wobble("Leaves", 16).Squash("Cup", 1, 0.7, 1.2, 1));

        var hint = hand.AddHint<StaticHint>(GardensGreenHandSH.HintKey, HandGesture.Tap, at: "HintSpot");
        hint.m_HintTemplate = HintWords.AddBubble(PaintToys.Sheet["PaintPot"], hand.Art["Palm"]);
        hint.m_ActionDownCatch = true;
    }

    /// <summary>Swaps the parts of a plain pool for those that know its colour.</summary>
    private static void MakeDyeing(GroundSubLayer plain, GreenHandCenter hand, GardensPosterProgress board)
    {
        // The redirect leads to the node that carries the pool's PositionHub. Both old parts are
        // looked up before anything is added or destroyed.
        var things = plain.Get<GravityParentRedirect>()!.m_RedirectTransform!;
        var wet = things.Get<PositionHub>()!;
        // Goes on the same node as the plain layer and copies its type, sound, particle and
        // expression settings, so that only the colour is new. A further setting on the plain
        // layer would have to be copied here too.
        hand.m_GroundLayer = plain.Node.Add(() =>
            new GroundSubLayerColor
            {
                m_SublayerType = plain.m_SublayerType,
                m_WidthBottomType = plain.m_WidthBottomType,
                m_DropSound = plain.m_DropSound,
                m_DropParticle = plain.m_DropParticle,
                m_CharacterExpresion = plain.m_CharacterExpresion,
                m_Color = CleanWater,
            }
        );
        // Keeps the old hub's key, so the new one answers to the same name.
        hand.m_Waterpool = things.Add(() =>
            new WaterpoolColoringPositionHub
            {
                m_Key = wet.m_Key,
                m_GreenHand = hand,
                m_PosterProgress = board,
            }
        );
        // The old parts go last, because the new ones are filled from their fields. They must go,
        // or the pool would have two layers and two hubs.
        plain.DestroyNow();
        wet.DestroyNow();
    }
}
