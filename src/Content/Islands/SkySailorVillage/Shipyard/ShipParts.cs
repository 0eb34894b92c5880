/*
 * Makes the recipes for the parts of a flying ship and for their ghosts, and the ship's empty
 * root. All turns Names into real parts and KitTables.ShipGhosts into ghosts. Both kinds go
 * through Part, which gives the behaviour, the snapper and the type. Real then adds what a ghost
 * goes without: seats and washing on a hull, wires on a balloon, motions and exhaust on the rest.
 * The dock reads Names too, for its tabs, so a part added there needs a drawing of the same name
 * in Sheet.
 */
using Marrowvale.Content.Bathing;
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>What a flying ship is built from: its empty root, the parts, and a ghost for each type of part.</summary>
[ToyBox]
internal static class ShipParts
{
    private const float WireWidth = 0.055f;
    private const float FoamOnHull = -0.85f;
    private const float FoamOnBalloon = -0.05f;
    private const float FoamSize = 1.7f;

    /// <summary>The parts of each type, in the order of the selector.</summary>
    public static readonly OrderedDictionary<ShipViewType, string[]> Names = new()
    {
        [ShipViewType.Body] = ["ShipLongboat", "ShipWhale", "ShipDuck"],
        [ShipViewType.Baloon] = ["ShipStripedBalloon", "ShipZeppelin", "ShipPuffer"],
        [ShipViewType.Tail] = ["ShipScrew", "ShipRocket", "ShipFishTail"],
        [ShipViewType.Wings] = ["ShipFeatherWings", "ShipDragonWings", "ShipOars"],
    };

    public static ArtSheet Sheet => VillageIsland.Sheet("Shipyard/ShipParts");

    /// <summary>
    /// The method's name is also the name of the drawing, and the one that ShipDock.ShipsOnly lets
    /// into a holder.
    /// </summary>
    public static Toy SkyShip() => new SkyShip(Sheet[nameof(SkyShip)]);

    /// <summary>
    /// A ghost's type is its index cast to ShipViewType. The ghosts must therefore stand in the
    /// order of the enum's values, or a ghost gets the type of another slot.
    /// </summary>
    public static IEnumerable<ToyRecipe> All() =>
        Names
            .SelectMany(type => type.Value.Select(name => new ToyRecipe(name, () => Real(name, type.Key))))
            .Concat(
                KitTables.ShipGhosts.Select((name, type) => new ToyRecipe(name, () => Ghost(name, (ShipViewType)type)))
            );

    private static KitPart Part(string name, ShipViewType type, Type? snapper = null)
    {
        // A hull has a plain snapper: the other would take the layers that the hull has for its wings.
        snapper ??= type == ShipViewType.Body ? typeof(CompositorSnapper) : typeof(ShipCompositorSnapper);
        var behaviour = typeof(ShipCompositorObjectBehaviourModel);
        var part = new KitPart(Sheet[name], behaviour, CompositorClickPhysicsType.Ship, snapper)
        {
            RootPriority = true,
        };
        // Added for ghosts as well as real parts, since Ghost fetches this component right
        // afterwards to mark it as a template.
        part.Add(() => new ShipObjectType { m_Type = type });
        if (type == ShipViewType.Body)
        {
            part.Add(() => new ShipCompositorRooting { BackRoot = part["BackRoot"], FrontRoot = part["FrontRoot"] });
        }

        return part;
    }

    private static KitPart Ghost(string name, ShipViewType type)
    {
        var ghost = Part(name, type);
        ghost.Get<ShipObjectType>().m_Template = true;
        ghost.Add(() => new ShipCompositionTemplatePartMaterial { m_Line = ghost.AsGhost() });
        return ghost;
    }

    private static KitPart Real(string name, ShipViewType type)
    {
        // The zeppelin is tested first because it is a balloon too, and the second case would
        // otherwise catch it. Null leaves the choice to Part.
        var snapper =
            name == "ShipZeppelin" ? typeof(ShipCompositionBalloonAdvancedSnapper)
            : type == ShipViewType.Baloon ? typeof(ShipCompositionBalloonSnapper)
            : null;
        var part = Part(name, type, snapper);
        if (type == ShipViewType.Body)
        {
            // A hull stops here and gets no player and no exhaust.
            FitOut(part);
            return part;
        }

        if (type == ShipViewType.Baloon)
        {
            Rig(part);
        }

        foreach (var (node, running) in Motions(part, type))
        {
            // A player holds both clips, under the names from ShipClips. Idle moves nothing, so
            // the part rests while it plays. Most wings yield two nodes here, Front and Back, and
            // so two players.
            var player = node.CanPlay(running, new MotionClip(ShipClips.Idle, 1).Looping());
            node.Add(() => new ShipCompositorAnimator { m_Animation = player });
        }

        AddExhaust(part);
        return part;
    }

    private static void FitOut(KitPart hull)
    {
        foreach (var seat in (string[])["Aft", "Fore"])
        {
            hull.Part(seat)
                .Seats(CharacterAnimations.Chair, () => new SnapperHolderAnimation { m_AcceptGinats = false });
        }

        // Two sets of bodies are marked for the stocks: the ones for tools, and the ones that soap
        // and water reach.
        Stocks.Mark(hull.AddKitBodies(PhysicsBodyType.DynamicInteraction));
        Stocks.Mark(hull.AddBodies(PhysicsBodyType.BubblesTarget, "Touch"));
        Patches.AddSlots(hull, FoamOnHull, FoamSize, [.. Zigzag(-1.8f, 2.2f, y: -0.5f, count: 9)]);
    }

    private static void Rig(KitPart balloon)
    {
        // Wires are counted from S1 up to the first number that is missing, so a gap hides all the
        // wires after it. Each S needs a W of the same number.
        for (var n = 1; balloon.Find($"S{n}") is { } start; n++)
        {
            var end = balloon[$"W{n}"];
            // This overwrites the place that W has in the drawing, so moving W there has no
            // effect.
            end.LocalPosition = start.LocalPosition;
            start.StretchesTo(end, Rgba.Hex("#96683c"), WireWidth);
        }

        Patches.AddSlots(balloon, FoamOnBalloon, FoamSize, [.. Zigzag(-1.2f, 1.2f, y: 1.2f, count: 6)]);
    }

    /// <summary>
    /// Spreads points evenly from left to right, by turns 0.25 above y and 0.3 below it. For the
    /// hull, nine points from -1.8 to 2.2 lie 0.5 apart, at heights -0.25 and -0.8. The count must
    /// be at least 2, since 1 would divide zero by zero.
    /// </summary>
    private static IEnumerable<Vec2> Zigzag(float left, float right, float y, int count) =>
        Enumerable
            .Range(0, count)
            .Select(i => new Vec2(Maths.Lerp(left, right, i / (count - 1f)), y + (i % 2 == 0 ? 0.25f : -0.3f)));

    /// <summary>Wings are played from their two layers, which the hull takes over.</summary>
    private static (Node, MotionClip)[] Motions(KitPart part, ShipViewType type) =>
        (part.Art.Name, type) switch
        {
            ("ShipScrew", _) => [(part, Run(0.36f).ScaleY("Mover", 1, 0.15, 1))],
            ("ShipRocket", _) => [(part, Run(0.4f).ScaleX("Mover", 1, 1.5, 1.15, 1.4, 1))],
            ("ShipFishTail", _) => [(part, Run(1.1f).Sway("Mover", 14))],
            ("ShipOars", _) =>
            [
                (
                    part["Front"],
                    Run(1.2f).Sway("Oar1", 26).Sway("Oar2", 26).Lagging(0.08).Sway("Oar3", 26).Lagging(0.16)
                ),
            ],
            (_, ShipViewType.Wings) =>
            [
                (part["Front"], Run(1).Turn("Near", 0, 26, 0, -14, 0)),
                (part["Back"], Run(1).Turn("Far", 0, 22, 0, -12, 0)),
            ],
            _ => [(part, Run(1.8f).Squash("Bag", 1, 1.025, 1).ScaleX("Pennant", 1, 0.8, 1, 0.85, 1))],
        };

    /// <summary>
    /// All running clips share this name, whatever they move, so one name starts a screw, an oar or
    /// a wing alike.
    /// </summary>
    private static MotionClip Run(float seconds) => new MotionClip(ShipClips.Run, seconds).Looping();

    private static void AddExhaust(KitPart part)
    {
        part.Find("Smoke")?.Steam().Stream(4).Sized((0.3, 0.55));
        part.Find("Flames")?.Sparkles().Stream(16).Within(0.15).Towards(180, (1.5, 2.5), 30);
        if (part.Find("Breath") is { } mouth)
        {
            // The fish goes on breathing in the dock.
            mouth.Bubbles().Stream(1.2).Within(0.05);
            mouth.Add<ConstructableShipParticlesSkip>();
        }

        // This has to come last, since it looks for the emitters that the lines above may have
        // made. A part without any gets no particle animator.
        if (part.Root.GetBelow<ParticleEmitter>() != null)
        {
            part.Add<ShipCompositionParticlesAnimator>();
        }
    }
}
