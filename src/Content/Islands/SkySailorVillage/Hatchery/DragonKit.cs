/*
 * Assembles the nest, the loft above it and the station in which a dragon is put together from
 * parts. AddTo builds the stage first, because nest, kit and cradle all hang from its nodes. It
 * then creates the DragonComposition and fills in its animation, holder, dome and hint. The
 * station comes after that, since its compositor and button need the finished kit. Last, the
 * ghosts that outline a dragon are hung in the body slot.
 */
using Marrowvale.Content.Dragons;
using Marrowvale.Content.Features;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The great nest in which dragons hatch, and the loft to which a portal takes them to be built.</summary>
internal static class DragonKit
{
    private const float Zoom = 3.6f;
    private const float Rise = 11;

    /// <summary>The camera waits until a portal has swallowed the kit.</summary>
    private const float CameraDelay = 0.65f;
    private const float RibbonLength = 1.3f;

    /// <summary>
    /// A small push to the right and up for each ribbon's tip. The left ribbon gets it with X
    /// negated, so that the two blow apart.
    /// </summary>
    private static readonly Vec2 Gust = new(0.012f, 0.007f);

    public static ArtSheet Sheet => VillageIsland.Sheet("Hatchery/Nest");

    public static void AddTo(Floor wing)
    {
        var stage = Thing.On(wing["NestSpot"], Sheet["Stage"]);
        Sheet["Loft"].Build(stage["LoftSpot"], each: Liveliness.SetMoving);
        var nest = PropOn(stage["GreatNestSpot"], "GreatNest").LetsScroll();
        var button = wing.Prop(Station.Drawing["ComposeButton"], at: "DragonButtonSpot", name: "DragonButton");

        // A dragon's record is made from the parts' paths, in which this prop's name stands for the dragon's model.
        var parts = PropOn(stage["KitSpot"], nameof(DragonComposition)).WithSlots();
        var kit = parts.Add<DragonComposition>();
        // Homecoming lasts 2.8 seconds and drops the lift by 11 between 0.44 and 0.4401 of it,
        // about 1.23 seconds in. At that moment both portals are at full size, the loft's from
        // 0.22 to 0.48 and the nest's from 0.4 to 0.68, so the jump is covered at both ends. Shift
        // these numbers only together.
        kit.m_Animation = stage.TwoWay(Homecoming());
        kit.m_Animation.m_MentDirection = true;
        // Kit and holder refer to each other: AddCradle writes the kit into the holder, and the
        // result is stored in the kit. The kit must therefore exist first.
        kit.m_Holder = AddCradle(PropOn(stage["CradleSpot"], "DragonCradle"), stage, kit);
        kit.m_Dome = AddDome(nest);
        kit.m_Hint = nest.HintsOnTouch("DragonKit", HandGesture.Tap, at: "Glitter")
            .SoundsOnTouch(ForestSounds.Floor2.GlassMagic)
            .BurstsOnTouch(ParticleType.MagicDust, CastleSounds.Null)
            .Get<StaticHint>();
        kit.m_Hint.m_Destination = wing["DragonButtonHint"];

        nest.Part("LeftRim").Seats(CharacterAnimations.Chair);
        nest.Part("RightRim").Seats(CharacterAnimations.Chair);
        nest["Glitter"].Sparkles().Stream(4);
        // Collected only after Sparkles has made the emitters, inactive ones included. The button
        // and the compositor are given the same array.
        var glitter = nest["Glitter"].GetAllBelow<ParticleEmitter>(includeInactive: true);
        var station = AddStation(wing, kit);
        var compose = station.AddButton<DragonComposeButton>(button, kit, stage["CameraPoint"]);
        compose.m_DragonHolder = kit.m_Holder;
        compose.m_InsideParticles = glitter;
        station.Compositor.m_InsideParticles = glitter;
        PutGhosts(wing, parts["BodySlot"]);
    }

    /// <summary>
    /// One name picks the art and, with its suffix, names the prop, so renaming the art also
    /// renames the node.
    /// </summary>
    private static Prop PropOn(Node place, string name) => new(Sheet[name], place, $"{name}%1");

    /// <summary>Brings the kit from the loft to the nest, in a new shape, while a portal hides it.</summary>
    private static MotionClip Homecoming() =>
        new MotionClip("Homecoming", 2.8f)
            .MoveY("Lift", Rise, (0.44, Rise, Ease.Linear), (0.4401, 0, Ease.Linear), (1, 0, Ease.Linear))
            .Scale("LoftPortal", 0, (0.22, 1), (0.48, 1), (0.7, 0), (1, 0))
            .Scale("NestPortal", 0, (0.2, 0), (0.4, 1), (0.68, 1), (0.99, 0), (1, 0))
            .Show("LoftPortal", from: 0.005, to: 0.7)
            .Show("NestPortal", from: 0.2, to: 0.99)
            .Turn("LoftPortal", 0, 720)
            .Turn("NestPortal", 0, 720);

    private static ColorDragonPlayGroundSH AddCradle(Prop cradle, Thing stage, DragonComposition kit)
    {
        // The stage is passed in because the ribbons hang from it and not from the cradle, though
        // the cradle's holder keeps their impulses.
        var holder = cradle.AddDragonHolder<ColorDragonPlayGroundSH>(CharacterAnimations.Idle, HorseSnapDirection.Left);
        holder.m_Composition = kit;
        holder.m_Impulses =
        [
            Ribbon(stage["LeftRibbon"], "#f992bc", Gust.WithX(-Gust.X)),
            Ribbon(stage["RightRibbon"], "#ffd45e", Gust),
        ];
        return holder;
    }

    private static VerletImpuls Ribbon(Node knot, string colour, Vec2 gust)
    {
        knot.Trails(RibbonLength, Rgba.Hex(colour));
        // Trails must run first, as it makes the atoms that are searched for here; with none,
        // taking the last would throw. The push acts on that last atom, and the rest of the ribbon
        // is drawn along.
        var tip = knot.GetAllBelow<VerletAtom>(includeInactive: true)[^1];
        return tip.Node.Add(() => new VerletImpuls { m_Direction = gust });
    }

    /// <summary>
    /// Glass and shell are separate nodes because the dome is given what is seen and what is
    /// touched apart. The shell gets two bodies with the same outline, one for clicks and one that
    /// blocks interaction, and both belong to the nest.
    /// </summary>
    private static DragonDome AddDome(Prop nest)
    {
        nest.Touchable();
        var glass = nest["Glass"];
        var shell = nest["Shell"];
        glass.Add(() => new MeshView { Mesh = Sheet["DomeGlass"].ToMesh() });
        foreach (
            var role in (PhysicsBodyType[])[PhysicsBodyType.Click, PhysicsBodyType.InteractionBlockInvertDirection]
        )
        {
            Bodies.Polygon(shell, nest.Art["Shell"].Outline, role, nest);
        }
        return nest.Add(() => new DragonDome { m_DomeGraphics = glass, m_DomePhysics = shell });
    }

    private static Station<DragonCompositor> AddStation(Floor wing, DragonComposition kit)
    {
        var station = new Station<DragonCompositor>(wing.Island, DragonCompositor.GuiKey, Zoom);
        var it = station.Compositor;
        it.m_DragonComposition = kit;
        it.m_CompositionDestination = kit.Node;
        it.m_ToCompositorMoverDelay = it.m_ToGameMoverDelay = it.m_ZoomDelayIn = CameraDelay;
        it.m_Stars = station.AddTop().AddStars(DragonComposition.RequiredKinds);
        // The number of swatches follows the DragonHue enum, so a new hue gets one without a
        // change here.
        station.AddSwatches<CompositorColor>(
            Enum.GetValues<DragonHue>().Length,
            CompositorObjectColorContainerType.DragonColor
        );
        // Each part type becomes a tab and each of its drawings an offer in it. The sheet needs an
        // icon for every type, such as "WingsIcon" for Wings.
        foreach (var type in DragonParts.Types)
        {
            var row = station.AddTab(Sheet[$"{type}Icon"], () => new DragonViewButton { m_Type = type });
            foreach (var art in DragonParts.Of(type))
            {
                DragonParts.Portray(row.Offer(art.Name, art), type);
            }
        }
        return station;
    }

    /// <summary>
    /// The ghosts form a tree like the dragon's own: the body hangs by its plug in the kit's slot,
    /// and the limbs hang in the body. A limb's slot is named after its type, so Tail goes into
    /// "TailSlot".
    /// </summary>
    private static void PutGhosts(Floor wing, Node bodySlot)
    {
        var body = wing
            .Island.FirstState.Add(DragonParts.GhostOf(DragonViewType.Body), bodySlot, wing)
            .HangingBy("BodyPlug");
        foreach (
            var limb in (DragonViewType[])
                [DragonViewType.Tail, DragonViewType.Leg, DragonViewType.Arm, DragonViewType.Wings]
        )
        {
            body.Holding(DragonParts.GhostOf(limb), $"{limb}Slot");
        }
        // The neck is kept out of the loop because it carries a part itself: the head hangs in the
        // neck's slot, not in the body's.
        body.Holding(
            DragonParts.GhostOf(DragonViewType.Neck),
            "NeckSlot",
            neck => neck.Holding(DragonParts.GhostOf(DragonViewType.Head), "HeadSlot")
        );
    }
}
