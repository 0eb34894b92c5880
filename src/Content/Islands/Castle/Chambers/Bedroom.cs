/*
 * Furnishes the royal bedroom on a floor. Furnish places the props in turn, and its helpers give
 * them behaviour through chained calls that look parts up by name in the art. The bed is finished
 * first, because the chamberlain is then laid into its middle place. The bell pull and the mirror
 * turn motion clips into players and hand these to touch components, while the globe runs a
 * looping state graph whose speed comes from its spinner.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The royal bedroom: the wide bed, the bell pull, the wardrobe, the magic mirror and the globe.</summary>
internal static class Bedroom
{
    private const float HangerWidth = 1.34f;
    /// <summary>
    /// The globe's art needs parts Land1 to Land5 to match. AddGlobe divides its 30 steps by this
    /// count in whole numbers, so a count that does not divide 30 would space the lands unevenly.
    /// </summary>
    private const int Lands = 5;

    /// <summary>The distance from the middle of the globe at which a land is seen edge on.</summary>
    private const double LandOrbit = 0.6;

    /// <summary>The wardrobe's hangers from left to right; some are free for what the child takes off.</summary>
    private static readonly Outfit?[] Hanging =
    [
        Outfit.PrincessDress,
        Outfit.RoyalRobe,
        Outfit.JestersMotley,
        null,
        Outfit.SunDress,
        Outfit.PrincesSuit,
        Outfit.QueensGown,
        Outfit.SailorsSuit,
        Outfit.WitchsDress,
        null,
        Outfit.KnightsArmour,
    ];

    private static ArtSheet Sheet => RoyalChambers.Sheet("Bedroom");

    public static void Furnish(Floor floor)
    {
        var bed = AddBed(floor.Prop(Sheet["RoyalBed"], at: "BedSpot"));
        // The chamberlain enters through the island's first state and is held by the bed, so
        // AddBed has to return before this spot is looked up.
        floor.Island.FirstState.Add(Toys.NameOf(ChamberFolk.Chamberlain), bed["Middle/Spot"], floor).Held();
        floor.Put(ChamberToys.Cot, at: "CotSpot").Holding(ChamberFolk.RoyalBaby, "Spot");
        floor.Put(ChamberFolk.Nanny, at: "NannySpot");

        AddWardrobe(floor, floor.Prop(Sheet["Wardrobe"], at: "WardrobeSpot"));
        AddBellPull(floor.Prop(Sheet["BellPull"], at: "BellSpot"));
        AddMirror(floor.Prop(Sheet["Mirror"], at: "MirrorSpot"));
        AddGlobe(floor.Prop(Sheet["Globe"], at: "GlobeSpot"));
        floor.Prop(Sheet["Dresser"], at: "DresserSpot");
    }

    private static Prop AddBed(Prop bed)
    {
        Spots.MakeRoom(bed, [bed["Left"]], SeatWords.Room);
        // One container serves the three places. Holder and container refer to each other, and the
        // container's two lists grow in step, so index 1 in both is the middle place.
        var container = bed.Add<BedContainer>();
        foreach (var place in ((string[])["Left", "Middle", "Right"]).Select(bed.Part))
        {
            var holder = place.AddBed<BedSHA>(CharacterAnimations.Chair);
            holder.m_Container = container;
            container.m_SnapperHolders.Add(holder);
            container.m_MoveTransforms.Add(place["Spot"]);
        }

        var spread = bed.Part("Bedspread");
        spread.HoldsAnything(widest: 1.6f).SnapsWith(DropSounds.Clothes);
        var sink = new MotionClip("Sink", 0.7f).Squash("", 1, 0.95, 1.025, 0.99, 1);
        return bed.Answers(sink, CastleSounds.Floor1.MattressSnap).LetsScroll();
    }

    private static void AddWardrobe(Floor floor, Prop wardrobe)
    {
        var closet = wardrobe.AddCloset(Hanging.Select(Hanger), HangerWidth);
        // The doors are built around the closet made just above, and StartsOpen then records each
        // returned door as open in the first state.
        Array.ForEach(wardrobe.AddDoubleDoors(closet), floor.StartsOpen);
        wardrobe
            .Answers(
                new MotionClip("Creak", 0.8f)
                    .ScaleX("Frame", 1, 1.08, 0.96, 1.02, 1)
                    .ScaleY("Row", 1, 0.8, 1.12, 0.95, 1),
                PickSounds.Wood
            )
            .LetsScroll();

        // Returns a builder rather than a hanger, since the bay it hangs in is supplied by
        // AddCloset. The order of the array is kept: the fourth entry is null and leaves a bare
        // hanger, and the fifth hangs up the sun dress.
        Action<Node> Hanger(Outfit? outfit) =>
            bay =>
            {
                var hanger = Thing.On(bay, Sheet["Hanger"]).HangsOutfits("Reach");
                if (outfit is { } hung)
                {
                    floor.Hang(hung, hanger["Spot"]);
                }
            };
    }

    private static void AddBellPull(Prop pull)
    {
        var grip = pull.AddRope(Rgba.Hex("#ea5a4f"), Rgba.Hex("#a8353a"));
        // The grip and the bell share this one player, so a touch on either swings the same part,
        // and both ring with the same sound.
        var swing = pull.Root.CanPlay(new MotionClip("Ring", 1.4f).Wobble("Bell", 32));
        grip.Add(() => new ShiverOnTouch { Shiver = swing });
        grip.Add(() => new AudioOnDown { m_RandomSoundFromArray = [RovidavSounds.BellRing] });
        var bell = pull.Part("Bell").SoundsOnTouch(RovidavSounds.BellRing);
        bell.Add(() => new ShiverOnTouch { Shiver = swing });
        Bodies.Shaped(pull["Cord"], pull.Art["Cord"], PhysicsBodyType.Click, bell);
    }

    private static void AddMirror(Prop mirror)
    {
        // Widths of the veils across the glass and pulled aside. The closing clip starts at the
        // width where the opening clip ends, so the veils do not jump between them.
        const double Drawn = 0.62;
        const double Gathered = 0.12;
        // The clip names and event methods are taken from MagicMirror itself, so a rename there
        // carries over to these clips.
        var open = new MotionClip(MagicMirror.OpenClip, 0.8f)
            .ScaleX("LeftVeil", Drawn, Gathered)
            .ScaleX("RightVeil", Drawn, Gathered)
            .Show("Glass")
            .Show("Twinkle")
            .Event(0.02, nameof(MagicMirror.Open))
            .Event(0.4, nameof(MagicMirror.PlayMagicSound));
        var close = new MotionClip(MagicMirror.CloseClip, 0.6f)
            .ScaleX("LeftVeil", Gathered, Drawn)
            .ScaleX("RightVeil", Gathered, Drawn)
            .Hide("Glass")
            .Hide("Twinkle");

        mirror["Twinkle"].Sparkles().OnRing(1.15);
        var player = mirror.Root.CanPlay(close, open);
        var tips = mirror.AddTips("Glass");
        mirror.Touchable().Add(() => new MagicMirror { m_Animator = player, m_MagicTips = tips });

        // The mirror answers a touch while its curtains move, too.
        mirror.BurstsOnTouch(ParticleType.MagicDust, CastleSounds.MagicDust);
    }

    private static void AddGlobe(Prop globe)
    {
        const int Steps = 30;
        var turn = new MotionClip("Turn", 6).Looping();
        for (var land = 1; land <= Lands; land++)
        {
            // The 31 samples lie 12 degrees apart, so the last pose equals the first and the loop
            // closes without a jump. Land 1 starts at step 6, or 72 degrees, with x at 0.6 * sin
            // 72 = 0.57 and width at cos 72 = 0.31. Land 5 starts at step 30, a full turn, so it
            // begins in the middle at full width.
            var angles = Enumerable
                .Range(land * Steps / Lands, Steps + 1)
                .Select(step => Math.Tau * step / Steps)
                .ToList();
            turn.MoveX($"Land{land}", [.. angles.Select(angle => (ClipKey)(LandOrbit * Math.Sin(angle)))])
                .Eased(Ease.Linear);
            // On the far side the cosine is negative. Clamping it to 0 makes the land vanish there
            // instead of showing mirrored through the globe.
            turn.ScaleX($"Land{land}", [.. angles.Select(angle => (ClipKey)Math.Max(Math.Cos(angle), 0))])
                .Eased(Ease.Linear);
        }

        // One turn lasts six seconds at speed 1; the spinner added below owns the parameter that
        // scales it.
        globe.Root.Follows(new StateGraph().State(turn, speedFrom: GaublysSpinner.SpeedParameter));
        globe.Touchable().Add<GaublysSpinner>();
        globe.Answers(new MotionClip("Rock", 0.7f).Wobble("", 10), PickSounds.Wood);
    }
}
