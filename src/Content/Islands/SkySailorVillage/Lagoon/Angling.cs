/*
 * Builds two ways to fish: a rod with a line to pull, and a net that dips on a touch. AddRod hangs
 * the hook on the last atom of a simulated line, then lets a grip node carry the pulling, the
 * line's states and the fishing itself. AddNet joins a bag, a dipping clip and the same kind of
 * logic. Both take their catch from AddCatches, which gives each tackle a creator of its own.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The rod on the jetty and the dip net beside it.</summary>
internal static class Angling
{
    private const float LineLength = 1.5f;
    private const float LineWidth = 0.035f;
    /// <summary>
    /// Used both as the limit of the pull and as the distance in the line's states, so the two
    /// agree on how far the hook may go from the tip.
    /// </summary>
    private const float Reach = 7;
    private const float FloatRadius = 0.45f;
    private const float PullSpeed = 30;

    /// <summary>
    /// The order matters: the line must exist before its atoms can be found, the hook must hang on
    /// it before the grip is placed, and the fishing logic comes last because it takes the states
    /// and the holder.
    /// </summary>
    public static void AddRod(Prop rod)
    {
        var line = rod["Tip"].Trails(LineLength, Rgba.Hex("#fffaf0"));
        // Inactive nodes are searched as well, so the view is found even if the line isn't
        // switched on yet.
        var view = rod["Tip"].GetAllBelow<LineView>(includeInactive: true)[0];
        view.StartWidth = view.EndWidth = LineWidth;
        var atoms = rod["Tip"].GetAllBelow<VerletAtom>(includeInactive: true);
        // The last atom is the free end that carries the hook. The float also uses the one before
        // it, so the line needs at least two.
        var end = atoms[^1];
        var hook = rod.Part("Hook");
        var bobber = hook["Float"];
        var holder = hook.AddHolder<SnapperHolder>();
        // From here on the hook moves with the line's end. It is still reached through the hook
        // variable, not through its old place on the rod.
        hook.Root.SetParent(end.Node);
        bobber.Add(() => new FishingFloater { m_A = end.Node, m_B = atoms[^2].Node });

        // A node apart from the line, directly on the rod, which starts where the line ends.
        var grip = new Node("Grip", rod) { Position = end.Node.Position };
        var pull = grip.Add(() =>
            new VerletController
            {
                m_A = end,
                m_System = line,
                m_Speed = PullSpeed,
                m_LimitTransform = rod["Tip"],
                m_LimitDistance = Reach,
            }
        );
        grip.Add(() => new VerletInteractableObject { m_Controller = pull });
        // The barb is the smallest body there is, but it answers for the grip, so touching it
        // pulls the line just as touching the float does.
        Bodies.Circle(hook["Barb"], new(-0.13f, -0.55f), Bodies.SmallestRadius, PhysicsBodyType.Click, grip);
        var states = grip.Add(() =>
            new FishingLineDynamicBehaviour
            {
                m_Origin = rod["Tip"],
                m_Distance = Reach,
                m_System = line,
                m_HomeTransform = rod["Home"],
                m_AnimationTransform = rod["Bobbing"],

                // Only the barb: while something bites, nothing below this node can be touched, but the catch must be.
                m_HookTransform = hook["Barb"],
                m_Collider = Bodies.Circle(end.Node, Vec2.Zero, FloatRadius, PhysicsBodyType.Click, grip),
                m_PositioningObject = new Node("Positioner", rod).Add<StaticPosition>(),
                m_ZetMovableTransforms = [hook],
            }
        );
        rod.Answers(new MotionClip("Wind", 0.9f).Turn("Reel", 0, -720).Wobble("", 5), PickSounds.Shaker);
        rod.Touchable("Rod");
        // Joins the parts made above: the creator supplies the catch, the holder on the hook
        // carries it, and the clips on Bobbing show the waiting and the biting.
        grip.Add(() =>
            new FishingLogic
            {
                m_Behaviour = states,
                m_SnapperHolder = holder,
                m_Creator = AddCatches(rod, diamondsAt: [5, 18]),
                m_HookAnimation = rod["Bobbing"]
                    .Plays(
                        new MotionClip(FishingLogic.IdleClip),
                        new MotionClip(FishingLogic.WaveClip, 2).Looping().Bob("", 0.05),
                        new MotionClip($"{FishingLogic.HookedClip}1", 0.7f).Looping().MoveY("", 0, -0.22, 0.05, 0),
                        new MotionClip($"{FishingLogic.HookedClip}2", 1.1f)
                            .Looping()
                            .MoveX("", 0, 0.3, 0, -0.3, 0)
                            .Bob("", 0.1)
                    ),
            }
        );
        grip.Add(() => new AudioOnDown { m_Sound = PickSounds.Shaker });
    }

    public static void AddNet(Prop net)
    {
        Spots.MakeRoom(net, [net["Mesh"]], 4 * Spots.Room);

        // Things that a child puts in stay, and leave less room for the catch.
        List<string> litter = [.. LagoonToys.Trash.Append(Diamonds.CutDiamond).Select(Toys.NameOf)];
        // The bag takes food by tag, and by name the six kinds of trash and the cut diamond, which
        // are what AddCatches can bring up besides fish. Trash added to LagoonToys.Trash reaches
        // both lists.
        var holder = net.Part("Bag")
            .AddHolder<SnapperHolder>(data: new() { m_SnapTags = [FoodParameters.Tag], m_SnapNames = litter });
        // The bag's fall of 2.24 and the rope's stretch to 3.8 run in one clip, so changing one
        // without the other would part the rope from the bag.
        net.Touchable()
            .Body(PhysicsBodyType.Click, "Reel")
            .Add(() =>
                new FishingNet
                {
                    m_SnapperHolder = holder,
                    m_Creator = AddCatches(net, diamondsAt: [8]),
                    m_Animation = net.TwoWay(
                        new MotionClip("Dip", 1).MoveY("Bag", 0, -2.24).ScaleY("Rope", 1, 3.8).Turn("Pulley", 0, -360)
                    ),
                }
            );

        // The net answers a touch while it fishes, too.
        net.Answers(new MotionClip("Sway", 0.7f).Wobble("Bag", 5), PickSounds.Wood);
    }

    /// <summary>
    /// Makes one diamond for each index, so that the two lists are of equal length: [5, 18] gives
    /// two diamonds with the indexes 5 and 18, and [8] gives one.
    /// </summary>
    private static FishingCreator AddCatches(Prop tackle, int[] diamondsAt) =>
        new Node("Catches", tackle).Add(() =>
            new FishingCreator
            {
                m_PossibleObjectsToCreate = [.. LagoonToys.Fishes.Select(Toys.Template)],
                m_TrashObjects = [.. LagoonToys.Trash.Select(Toys.Template)],
                m_Alternates = [.. diamondsAt.Select(_ => Toys.Template(Diamonds.CutDiamond))],
                m_Indexes = [.. diamondsAt],
            }
        );
}
