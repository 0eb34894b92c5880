/*
 * Furnishes the riddle cliff with its attractions, lighthouse, torches, animals and loose things.
 * Furnish is the way in: it sets the wing's art moving, passes single props to the helpers, and
 * then puts out plants, food, a bench and gems. The helpers hang components on nodes that they
 * look up by name, so the names in the drawing must match those used here. A torch that begins lit
 * is also entered in the island's FirstState.
 */
using Marrowvale.Content.Features;
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.DragonPlayground;
using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The riddle cliff, whose glowing keys each wake something, and the lighthouse beyond it.</summary>
internal static class PuzzlesWing
{
    public static ArtSheet Drawing => PlaygroundIsland.Sheet("Puzzles/Puzzles");

    public static void Furnish(Floor wing)
    {
        wing.SetMoving(wing.Art.Descendants());

        Attractions.AddTo(wing);
        Lighthouse.AddTo(wing.Prop("Lighthouse"));
        AddTorch(wing, "LeftTorch", lit: true);
        AddTorch(wing, "RightTorch", lit: false);
        AddTorch(wing, "DragonTorch", lit: true);
        AddChameleon(wing.Prop("Chameleon"));
        AddPineBugs(wing.Prop("PineBugs"));

        wing.Prop("Toadstools")
            .Grows("Fruit", PuzzleToys.Mushroom)
            .Answers(new MotionClip("Rustle", 0.9f).Squash("", 1, 0.9, 1.05, 0.98, 1), PickSounds.Hay);
        wing.Heap("BerrySpot", Food.Strawberry, Food.Blueberries);
        wing.GemFlower(at: "GemSpot");
        wing.Put(Seats.Bench, at: "BenchSpot");
        wing.Put(Diamonds.CutDiamond, at: "LedgeGem").Cut(2, DiamondColors.Green, DiamondSize.Small);
        wing.Put(Diamonds.CutDiamond, at: "LawnGem").Cut(1, DiamondColors.Red, DiamondSize.Big);
    }

    private static void AddTorch(Floor wing, string name, bool lit)
    {
        var prop = wing.Prop(name).Touchable();
        // The glow starts at no size and the embers start off, so a torch is built unlit whatever
        // its lit argument says.
        prop["Glow"].LocalScale = Vec3.Zero;
        prop["Embers"].Flames().Stream(7).Within(0.12).Sized((0.15, 0.3)).Off();
        // Torch gets the glow through a field but no reference to the smoke, whose node goes by
        // the name that Torch itself declares.
        prop[Torch.SmokeName].Steam().Stream(10, seconds: 0.8).Coloured(Hues.Stone).Waiting();
        var torch = prop.Add(() =>
            new Torch
            {
                m_GlowParent = prop["Glow"],
                m_OnSound = CastleSounds.TorchOn,
                m_OffSound = CastleSounds.TorchOff,
            }
        );

        // The torch's glow takes a while to come and go, so the cup answers a touch.
        prop.Stirs(new MotionClip("Flare", 0.7f).Squash("Cup", 1, 0.86, 1.06, 1));
        // Burning is set through the first state and not on the component. "RightTorch" gets no
        // entry and keeps the unlit look it was built with.
        if (lit)
        {
            wing.Island.FirstState.Set(torch, new TorchMicroSaveData { Flame = true });
        }
    }

    private static void AddChameleon(Prop chameleon)
    {
        chameleon.Answers(new MotionClip("Gulp", 0.8f).Squash("Body", 1, 0.9, 1.06, 1), CastleSounds.FishJump1);
        // Within the mouth, "End" springs after "Goal" and the line runs from the mouth to "End",
        // so the tongue trails behind whatever moves its goal.
        chameleon.Part("Mouth").Stretches(Rgba.Hex("#f78fb8"), Rgba.Hex("#b94f80"), width: 0.08f);
        chameleon.Add(() => new LineFar { m_FarTransforms = [chameleon["Goal"]], m_FarPosition = new(-1.5f, -0.9f) });
    }

    private static void AddPineBugs(Prop pine)
    {
        var swarm = pine.AddSwarm(
            PuzzleToys.Sheet["Firefly"],
            CastleSounds.Null,
            [new(-0.7f, -0.4f), new(0.6f, -0.8f), new(0, 0.2f), new(0.9f, -0.2f)]
        );
        // The swarm is made first, since the bugs' component needs it as its hub.
        pine.Add(() => new RovidavPineBugs { m_Hub = swarm });
        pine.Answers(new MotionClip("Scatter", 0.9f).Scale("", 1, 1.5, 0.9, 1), PickSounds.Shaker).LetsScroll();
    }
}
