using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The fish that leap off the castle's shore.</summary>
internal static class Fishes
{
    private const string Leaper = "FishAlive";
    private const float LeapWidth = 2;

    /// <param name="floor">The floor with the water.</param>
    /// <param name="at">The middle of the leap, on the surface.</param>
    /// <param name="kind">The fish that the child gets for a catch.</param>
    /// <param name="pause">The seconds between two leaps.</param>
    public static void LeapingFish(this Floor floor, string at, Func<Toy> kind, float pause)
    {
        var name = Toys.NameOf(kind);
        var root = new Node($"Leaping{name}%1", floor[at]);
        root.Add<StaticObject>();
        var leaper = new Node(Leaper, root);
        AddSplash(root, "JumpStartParticle", LeapWidth / 2);
        AddSplash(root, "JumpEndParticle", -LeapWidth / 2);
        root.Follows(Habits(pause));
        var fish = root.Add(() =>
            new FishJumping
            {
                m_FishTransforms = [Variant("Small", 0.85f), Variant("Large", 1.1f)],
                m_JumpingSounds =
                [
                    CastleSounds.FishJump1,
                    CastleSounds.FishJump2,
                    CastleSounds.FishJump3,
                    CastleSounds.FishJump4,
                ],
            }
        );
        leaper.Add(() => new FishJumpingIC { m_FishJumping = fish, m_PossibleObjectsToCreate = [Toys.Template(kind)] });

        Node Variant(string label, float size)
        {
            var variant = Art.Sheet("Playthings/Food")[name].Show(leaper);
            variant.Name = label;
            variant.LocalScale = new(size, size, 1);
            Bodies.Circle(variant, Vec2.Zero, 0.85f, PhysicsBodyType.Click, leaper);
            return variant;
        }
    }

    private static void AddSplash(Node root, string name, float x) =>
        new Node(name, root) { LocalPosition = new(x, 0, -0.05f) }
            .Splash(Hues.Ice, drops: 12)
            .Waiting();

    private static StateGraph Habits(float pause)
    {
        var leap = new MotionClip("Leap", 1.9f)
            .MoveX(Leaper, LeapWidth / 2, -LeapWidth / 2)
            .Eased(Ease.Linear)
            .MoveY(Leaper, 0, 1.65, 2.2, 1.65, 0)
            .Turn(Leaper, -75, -50, 0, 50, 75)
            .Scale(Leaper, 0.1, (0.08, 1), (0.92, 1), 0.1)
            .Event(0.01, nameof(FishJumping.StartParticle))
            .Event(0.97, nameof(FishJumping.EndParticle));
        var under = new MotionClip("Under", pause).Scale(Leaper, 0.001);
        return new StateGraph()
            .State(under)
            .State(leap)
            .State("Caught", under)
            .Link("Under", "Leap", When.Finished, fade: 0)
            .Exit("Leap", When.Finished, fade: 0)
            .LinkAny("Caught", When.Trigger("Stop"), fade: 0)
            .Link("Caught", "Leap", When.Trigger("Start"), fade: 0);
    }
}
