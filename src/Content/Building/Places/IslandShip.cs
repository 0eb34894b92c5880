/*
 * Builds one island's ship as a prop with sail, anchor and deck, and places it once the island is
 * finishing. The constructor assembles the prop and hooks up two handlers; before they run,
 * AddMooring has to be called at least once, as Moor takes the first mooring collected. With a
 * single mooring the airship is hidden; with more, the ship is set up to change floors, as an
 * airship on all but the lowest moored one.
 */
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Building;

/// <summary>The ship at an island's shore. It is the same on every island, so that its cargo fits them all.</summary>
internal sealed class IslandShip
{
    private const float Depth = 14;
    private const float HalfLength = 3.4f;

    private readonly Island _island;
    private readonly Prop _ship;
    private readonly ShipMoving _moving;
    /// <summary>
    /// Sorted by floor index, so the first entry is the lowest floor; a second mooring for the same
    /// floor replaces the first.
    /// </summary>
    private readonly SortedDictionary<int, Vec3> _moorings = [];

    public IslandShip(Island island, Floor floor, float x)
    {
        _island = island;
        _ship = new Prop(Drawing["Ship"], island.Ship, "Ship%1").Touchable();
        Array.ForEach(["Grip", "LeftStay", "RightStay"], part => _ship.Touchable($"Mast/{part}"));
        Array.ForEach(
            ["Envelope", "LeftRopes", "RightRopes", "LeftWing", "RightWing", "Keel"],
            part => _ship.Touchable($"Airship/{part}")
        );
        island.Destinations.m_Ship = _ship;

        // The floor is taken to begin at x = 0, and a ship exactly in the middle counts as left.
        // If the floor ends at 20, a ship at 15 has 5 to go to the right edge, and half its length
        // on top makes 8.4.
        var seaToTheRight = x > floor.Area.Right / 2;
        var toTheEdge = seaToTheRight ? floor.Area.Right - x : x;
        _ship.Add(() =>
            new ShipDynamicBehaviourModel { m_RightDirection = seaToTheRight, m_OutDistance = toTheEdge + HalfLength }
        );
        _moving = AddRigging();
        AddDeck();
        Face(seaToTheRight ? -1 : 1);
        island.Finishing += Moor;
        island.Finishing += AnswerTouches;
    }

    private static ArtSheet Drawing => Art.Sheet("Building/Places/Ship");

    public void AddMooring(Floor floor, Node waterline, string signpost)
    {
        _moorings[floor.Index] = waterline.Position.WithZ(Depth);
        var board = floor.Prop(Drawing["Signpost"], signpost).Part("Board").Touchable().Touchable("Leg");
        board.Add(() => new ShipSignPostButton { m_Ship = _moving, m_UseScaling = true });
        // Needs the behaviour model that the constructor added; the minus sign turns the arrow
        // against the sign of Seaward.
        board["Arrow"].LocalScale = new(-_ship.Get<ShipDynamicBehaviourModel>().Seaward, 1, 1);
        board.Stirs(new MotionClip("Point", 0.9f).Wobble("", 9));
    }

    private static MotionClip SetSail() =>
        new MotionClip("Set", 0.6f).ScaleY("Cloth", 0.06, 1).Eased(Ease.OutBack).ScaleY("Bundle", 1, 0.3);

    /// <summary>
    /// Iron and chain share one easing, so that they bounce in step and do not part on the way.
    /// </summary>
    private static MotionClip DropAnchor() =>
        new MotionClip("Drop", 0.7f)
            .MoveY("Iron", 0, -0.5)
            .Eased(Ease.OutBounce)
            .ScaleY("Chain", 1, 3.5)
            .Eased(Ease.OutBounce);

    /// <summary>
    /// ShipMoving comes before the sail's and anchor's own components because both refer to it; it
    /// is returned for the signposts' buttons.
    /// </summary>
    private ShipMoving AddRigging()
    {
        var sail = _ship.Part("Sail");
        var anchor = _ship.Part("Anchor").Touchable();
        sail.Touchable("Furled").Touchable("Spread");
        var moving = _ship.Add(() =>
            new ShipMoving
            {
                m_Sails = sail.TwoWay(SetSail()),
                m_Anchor = anchor.TwoWay(DropAnchor()),
                m_SailsOff = sail["Furled"],
                m_SailsOn = sail["Spread"],
                m_SailsRenderers = sail.Root.GetAllBelow<Drawable>(),
                m_AnchorDownAudio = CastleSounds.Floor1.AnchorDown,
                m_AnchorUpAudio = CastleSounds.Floor1.AnchorUp,
            }
        );
        sail.Add(() => new ShipSails { m_Ship = moving });
        anchor.Add(() => new ShipAnchor { m_Ship = moving });
        _ship.Moves(
            new MotionClip("Afloat", 2.6f)
                .Looping()
                .Sway("Pennant", 7)
                .Bob("Foam", 0.025)
                .Sway("Balloon", 1.2)
                .Sway("LeftWing", 14)
                .Sway("RightWing", -14)
        );
        return moving;
    }

    private void AddDeck()
    {
        var cargo = Grounds.Carry(_ship);
        Grounds.Lift(
            _ship["Boarding"],
            _ship.Art["Deck/Boarding"].Outline,
            _ship["Planks"].GetBelow<PolygonCollider>()!
        );
        cargo.Add<NoChickenGroundMarker>();
        // Inactive nodes are included so that hidden ground is marked too.
        foreach (var deck in _ship.Root.GetAllBelow<PolygonCollider>(includeInactive: true))
        {
            deck.Node.Add<NoChickenGroundMarker>();
        }
        _ship.Add(() => new MovingColliderRefresh { m_Transform = cargo, m_Hub = cargo.Get<PositionHub>() });
    }

    private void Face(int direction)
    {
        _ship.Add(() => new ShipDirection { m_Direction = direction });
        // Only x changes sign, which puts the anchor on the other side of the ship's origin at the
        // same height and depth.
        _ship["Anchor"].LocalPosition *= new Vec3(direction, 1, 1);
    }

    /// <summary>The rigging jolts at a touch, since a mere tap is over before the sail has moved.</summary>
    private void AnswerTouches()
    {
        foreach (var rig in (string[])["Mast", "Airship"])
        {
            var jolt = _ship[rig].CanPlay(new MotionClip("Jolt", 1).Squash("", 1, 0.9, 1.06, 0.98, 1));
            _ship.Add(() => new ShiverOnTouch { Shiver = jolt });
        }
    }

    private void Moor()
    {
        var (floor, mooring) = _moorings.First();
        _island.Ship.Position = mooring;
        if (_moorings.Count == 1)
        {
            _ship["Airship"].SetActive(false);
            return;
        }
        // One mooring is enough, and so is one per floor, but nothing in between: on an island of
        // three floors, two moorings end here.
        if (_moorings.Count < _island.Floors.Count)
        {
            throw new ContentException(
                $"The ship of {_island.Name} follows the child, so it needs a mooring on every floor."
            );
        }

        foreach (var index in _moorings.Keys)
        {
            Node[] look = index == floor ? [_ship["Mast"], _ship["Foam"]] : [_ship["Airship"]];
            _ship.Add(() => new ShipRepositionerEntity { m_Index = index, m_Transforms = look });
        }
        _ship.Add<ShipRepositioner>(follower =>
        {
            follower.m_Origin = _island.Ship;
            // Values follow the order of the keys, so positions run from the lowest floor up; the
            // parents need one entry for each, though all are the same node.
            follower.m_Positions = [.. _moorings.Values];
            follower.m_Parents = [.. _moorings.Select(_ => _island.World)];
            follower.m_PoofFX = _ship["Puff"].Poof(Rgba.White).Waiting();
            _ship["Puff"].LocalScale = new(3, 3, 1);
        });
    }
}
