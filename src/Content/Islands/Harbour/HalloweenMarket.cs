/*
 * Builds the middle floor from two drawings, the market gate and the stalls that continue it.
 * AddTo places the props and toys in turn, and hands the scarecrow and the witch's corner to
 * helpers. Light gives both pumpkins their first state. What lies about at the start is either put
 * on the floor directly or, like the apples, added to the island's first state by name.
 */
using Marrowvale.Content.Bathing;
using Marrowvale.Content.Features;
using Marrowvale.Content.Magic;
using static Marrowvale.Content.Building.EverydayWords;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The middle floor: an evening market with costumes, sweets and a friendly witch.</summary>
internal static class HalloweenMarket
{
    public static void AddTo(Island island)
    {
        var gate = island.AddLanding("MarketGate", Soundscape.HalloweenMarket);
        gate.Prop("Ghost").Answers(Hop().Turn("Body", 0, 360), CallOnTouch.Ghost);
        AddScarecrow(gate, gate.Prop("Scarecrow"));
        gate.Prop("Bale").Jolts(PickSounds.Hay);
        Light(gate.Put(MarketToys.GrinningPumpkin, at: "PumpkinSpot"));

        var stalls = gate.Continue("MarketStalls");
        stalls.HangerRail("LeftRailSpot", Outfit.PumpkinSuit, Outfit.SkeletonSuit, Outfit.GhostSheet);
        stalls.HangerRail("RightRailSpot", Outfit.WitchsDress, Outfit.KnightsArmour, Outfit.PrincessDress);
        stalls
            .Prop("SweetBowl")
            .Gives(
                MarketToys.Bonbon,
                MarketToys.CandyCorn,
                MarketToys.Lollipop,
                MarketToys.GhostCookie,
                MarketToys.ToffeeApple
            )
            .Settles();
        // The range leaves out the first spot of the tub, so a tub with four spots would start
        // with three apples.
        foreach (var spot in stalls.Tub("AppleTubSpot").All("Spot")[1..])
        {
            island.FirstState.Add(nameof(Food.Apple), spot, stalls).Held();
        }
        Light(stalls.Put(MarketToys.GigglingPumpkin, at: "PumpkinSpot"));
        stalls.DressTrunk(at: stalls.Mark(19.15f, -4.7f));
        AddWitch(stalls);
    }

    /// <summary>The scarecrow wears a hat as people do.</summary>
    private static void AddScarecrow(Floor gate, Prop scarecrow)
    {
        scarecrow.Answers(new MotionClip("Dance", 1).Wobble("Body", 14), PickSounds.Hay);
        // The marker for the hat and the trigger that catches it share this point, so a hat sits
        // where it is caught. Move both by changing it here.
        var brow = new Vec3(0, 1.96f, -0.05f);
        new Node("Hat11Marker", scarecrow["Body"]).LocalPosition = brow;
        var head = Dressing.Trigger<HatTrigger>(scarecrow["Body"], "HatTrigger", brow, reach: 0.8f);
        Bodies.Capsule(scarecrow["Body"], new(0, 0.1f), new(0, 2.9f), 0.5f, PhysicsBodyType.MountHolder, head.Node);
        // The straw hat goes on the trigger's node, which must therefore exist already. It starts
        // in the state of a hat that has been mounted, not of one lying loose.
        gate.Put(Hats.StrawHat, head.Node).Held().InState(PlacementStates.IdleAfterMount);
    }

    private static void AddWitch(Floor stalls)
    {
        stalls.Put(People.Witch, at: "WitchSpot");
        stalls.UndoTap(at: "TapSpot");
        stalls
            .Prop("Spider")
            .Answers(
                new MotionClip("Drop", 1.4f).MoveY("Body", 0, -1.1, -0.7, -0.9, 0),
                CastleSounds.Floor1.SpiderRelease
            );

        // The brew bubbles from the start, but the sparkles chained to it are tied to the cauldron
        // being held.
        var cauldron = stalls
            .Prop("Cauldron")
            .Floats(widest: 1.6f)
            .SoundsOnTouch(GardensSounds.Blob0, GardensSounds.Blob1);
        cauldron["Brew"].Bubbles().Within(0.8, 0.15).Coloured(Hues.Lime);
        cauldron.EmitsWhileHeld(
            cauldron["Brew"].Then("Magic").Sparkles().Stream(30).Upwards((1.5, 3.5), 60).Coloured(Hues.Party)
        );
        // The squash ends at 1, where it began, so the cauldron gets its drawn shape back.
        cauldron.Stirs(new MotionClip("Rock", 0.8f).Squash("", 1, 0.93, 1.04, 0.98, 1).Wobble("", 4));
        stalls.Sounds(Soundscape.Fireside, at: "Cauldron");
    }

    /// <summary>
    /// The state belongs to this one placement. The pumpkin methods in MarketToys ask for no lit
    /// start themselves.
    /// </summary>
    private static void Light(Placement pumpkin) =>
        pumpkin.With<ClickAnd2StateAnimation>(new BoolMicroSaveData { ValueB = true });
}
