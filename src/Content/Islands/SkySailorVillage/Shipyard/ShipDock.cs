/*
 * Builds the dock and wires its lift, holder, supports, parts panel and board of ships. AddTo
 * makes the lift's player and the berth first, joins them in a ShipComposition, and only then
 * hands that to AddStation, whose button works on it. The hooks and the props are two clutch
 * systems built by the same two helpers. Launch and ShipsOnly also serve the mooring in ShipWash,
 * so a change to either reaches both places.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The dock whose lift takes a ship up to the station, with its clutches, its button and the board of ships.</summary>
internal static class ShipDock
{
    private const float Zoom = 5;
    /// <summary>
    /// The lift's height when its clip starts. It sinks from 12 to 0 in the first 85% of 2.4
    /// seconds, about 2.04, and rests for the remaining 0.36.
    /// </summary>
    private const float Rise = 12;
    private const float ClutchSpeed = 3;

    /// <summary>The camera sets off when the lift does.</summary>
    private const float CameraDelay = 0.4f;

    public static void AddTo(Floor wing)
    {
        var dock = wing.Prop(ShipyardWing.Machines[nameof(ShipDock)], at: "DockSpot");

        // The lift waits a moment at the bottom, while the hooks take hold.
        var lift = dock.TwoWay(
            new MotionClip("Lower", 2.4f)
                .MoveY("Lift", Rise, (0.85, 0, Ease.InOutQuad), (1, 0))
                .Turn("LeftCog", 0, (0.85, -900, Ease.InOutQuad), (1, -900))
                .Turn("RightCog", 0, (0.85, 900, Ease.InOutQuad), (1, 900))
        );
        lift.m_MentDirection = true;

        // The filter from ShipsOnly keeps loose parts out of the berth: it takes the toy named
        // SkyShip, and hulls or balloons go into the slots of a ship instead.
        var berth = dock.Part("Berth").AddHolder<ShipConstructorSH>(data: ShipsOnly());
        berth.m_Source = Toys.Template(ShipParts.SkyShip);
        berth.m_ClutchSystems = [AddHooks(dock), AddProps(dock)];
        berth.m_Composition = dock.Add(() =>
            new ShipComposition
            {
                m_Animation = lift,
                m_Holder = berth,
                m_DisplaceTransform = dock["Displace"],
            }
        );
        // The same node is the composition's m_DisplaceTransform, so a rename in the drawing must
        // be followed here and above.
        dock["Displace"]
            .Add(() => new ConstructableShipDisplacementBehaviourModel { m_ClutchTransform = dock["Clutches"] });

        // The composition must exist by now, since the station takes its Lift node as the
        // destination and its button keeps a reference to it.
        AddStation(wing, berth.m_Composition);
        AddBoard(wing.Prop(ShipyardWing.Machines["ShipBoard"], at: "BoardSpot"));
        foreach (var support in (string[])["Foot1", "Prop1", "Foot2", "Prop2"])
        {
            dock.Part(support).Jolts(PickSounds.Wood);
        }
        foreach (var hook in (string[])["Hook1", "Hook2"])
        {
            dock.Part(hook).Jolts(VikingSounds.ChainsRattle);
        }
        // A real longboat takes the place of the first ghost, and the ghosts from index 1 on fill
        // the other slots. The first visit thus shows a hull with ghosts for balloon, tail and
        // wings.
        Launch(wing, dock["Spot"], ["ShipLongboat", .. KitTables.ShipGhosts[1..]]);
    }

    /// <summary>
    /// A new holder object on each call, so the dock and the mooring don't share one. The name is
    /// taken from the recipe method, so the filter follows when that method is renamed.
    /// </summary>
    public static DataSnapperHolder ShipsOnly() =>
        new() { m_SnapNames = [nameof(ShipParts.SkyShip)], m_SnapSound = VikingSounds.GroundThud };

    /// <summary>On the first visit a ship lies in a holder's spot.</summary>
    /// <param name="wing">Where the ship is.</param>
    /// <param name="spot">The holder's spot.</param>
    /// <param name="parts">One of each type, in the order of the types.</param>
    /// <param name="passenger">Who sits in the bow.</param>
    public static void Launch(Floor wing, Node spot, string[] parts, string? passenger = null) =>
        wing.Put(ShipParts.SkyShip, spot)
            .HangingBy("Model")
            .Holding(
                parts[0],
                "BodySlot",
                hull =>
                {
                    // The order is fixed by index: 0 hull, 1 balloon, 2 tail, 3 wings. An array of
                    // fewer than four fails here with an index out of range.
                    hull.Holding(parts[1], "BalloonSlot").Holding(parts[2], "TailSlot").Holding(parts[3], "WingsSlot");
                    if (passenger is not null)
                    {
                        // The Fore seat is set up in ShipParts.FitOut, which runs for real hulls
                        // and not for ghosts, so a passenger needs a real hull as parts[0].
                        hull.Holding(passenger, "Fore/Spot");
                    }
                }
            );

    /// <summary>
    /// One tab is made for each entry of ShipParts.Names, in that order, and its row offers the
    /// names of that type.
    /// </summary>
    private static void AddStation(Floor wing, ShipComposition composition)
    {
        var station = new Station<ShipCompositor>(wing.Island, ShipCompositor.GuiKey, Zoom);
        station.Compositor.m_CompositionDestination = composition.Node["Lift"];
        station.Compositor.m_ToCompositorMoverDelay = CameraDelay;
        foreach (var (type, names) in ShipParts.Names)
        {
            // The first part of a type also gives the tab its picture, so no type may have an
            // empty list.
            var row = station.AddTab(ShipParts.Sheet[names[0]], () => new ShipViewButton { m_Type = type });
            Array.ForEach(names, name => row.Offer(name, ShipParts.Sheet[name]));
        }

        var button = wing.Prop(Station.Drawing["ComposeButton"], at: "ShipButtonSpot", name: "ShipButton");
        station.AddButton<ShipCompositorButton>(button, composition, wing["ShipCameraPoint"]);
    }

    private static ShipCompositorClutchSystem AddHooks(Prop dock)
    {
        // The clutches come back from the helper already linked to their pulleys. Only hooks have
        // an open and a closed picture to switch between, so this is added here and not in the
        // shared helper.
        foreach (var hook in AddClutches(dock, "Hook", from: "Pulley", Rgba.Hex("#6f7890"), width: 0.08f))
        {
            hook.m_Hooks = true;
            hook.Node.Add(() =>
                new ShipCompositorClutchOnOff { m_On = hook.Node["Open"], m_Off = hook.Node["Closed"] }
            );
        }

        return AddSystem(dock, "Hook", VikingSounds.ChainsRattle, oneShot: false);
    }

    private static ShipCompositorClutchSystem AddProps(Prop dock)
    {
        AddClutches(dock, "Prop", from: "Foot", Rgba.Hex("#565e78"), width: 0.18f);
        return AddSystem(dock, "Prop", VikingSounds.WoodSlide, oneShot: true);
    }

    /// <summary>A pair of clutches, each on a chain or a rod from a fixed part of the same number.</summary>
    private static ShipCompositorClutch[] AddClutches(Prop dock, string key, string from, Rgba colour, float width)
    {
        return [Clutch(1), Clutch(2)];

        ShipCompositorClutch Clutch(int n)
        {
            // Pairs go by number: for key "Hook" and from "Pulley", n = 1 joins Hook1 to Pulley1.
            // The clutch also needs a node Eye, where the link ends.
            var clutch = dock[$"{key}{n}"];
            var anchor = dock[$"{from}{n}"];
            new Node("Link", anchor) { LocalPosition = new(0, 0, 0.1f) }.StretchesTo(clutch["Eye"], colour, width);
            return clutch.Add(() => new ShipCompositorClutch { m_Speed = ClutchSpeed });
        }
    }

    /// <summary>
    /// The system sits on the plural node, so key "Hook" needs a node "Hooks" in the drawing. Its
    /// ship root is the Spot where Launch puts the first ship.
    /// </summary>
    private static ShipCompositorClutchSystem AddSystem(Prop dock, string key, SoundType sound, bool oneShot) =>
        dock[$"{key}s"]
            .Add(() =>
                new ShipCompositorClutchSystem
                {
                    m_ShipRoot = dock["Spot"],
                    m_Key = key,
                    m_MoveSound = sound,
                    m_SoundOneShot = oneShot,
                }
            );

    private static void AddBoard(Prop board)
    {
        // The sign grows from nothing past its size, to 1.2, and settles at 1.
        var full = board.TwoWay(new MotionClip("Full", 0.5f).Show("Full", from: 0.05).Scale("Full", 0, 1.2, 1));
        board.Add(() =>
            new ShipLimitBoard
            {
                m_ActiveNumbers = board.All("Lit"),
                m_NonActiveNumbers = board.All("Dim"),
                m_Animation = full,
            }
        );
        board.Shakes(PickSounds.Wood);
    }
}
