using Marrowvale.Content.Main;

namespace Marrowvale.Content.Building;

/// <summary>One floor of an island as it is being built: its drawing, its props, and what lies about at first.</summary>
internal sealed partial class Floor : Piece
{
    public const float Height = 10;
    public const float Spacing = 12;

    /// <summary>How far a floor is drawn beyond each edge, for the pull at its ends and the ride to the next.</summary>
    public const float Bleed = 1;

    // Each wing lies a hair in front of the one to its left, so that it can cover the seam.
    private const float WingInFront = Depths.SceneryStep / 2;

    private readonly Dictionary<string, int> _propsByName;

    /// <param name="island">The island that the floor belongs to.</param>
    /// <param name="index">0 is the lowest.</param>
    /// <param name="sheet">Its drawing.</param>
    /// <param name="whole">The node of the whole floor.</param>
    /// <param name="left">The wing that this one continues, if it is not the first.</param>
    public Floor(Island island, int index, ArtSheet sheet, Node whole, Floor? left = null)
        : base(
            new Node(whole.FreeName("Scenery"), whole) { LocalPosition = SceneryOrigin(left) },
            sheet.Root,
            Depths.SceneryStep
        )
    {
        Island = island;
        Index = index;
        Whole = whole;
        var frame = sheet.Root.Sprite.Bounds.Grown(-Bleed);
        if (frame.Min != new Vec2(0, -Height / 2) || MathF.Abs(frame.Height - Height) > 0.01f)
        {
            throw new ContentException(
                $"{sheet.Name}.svg needs viewBox=\"-100 -600 W 1200\", W being its width + 200."
            );
        }
        Area = frame with { X = Root.Position.X, Y = frame.Y + whole.Position.Y };
        _propsByName = left?._propsByName ?? [];

        // One key, so that standing scenery and loose things are put in order together.
        Things = left?.Things ?? new Node("Things", whole).Add(() => new PositionHub { m_Key = whole.Name }).Node;
        Add(() => new PositionHub { m_Key = whole.Name });
        AddZone(Catalog.NameOf(sheet.Name));
        ReadDrawing(sheet.Root);
    }

    public Island Island { get; }
    public int Index { get; }

    /// <summary>The node that is switched off while another floor is shown.</summary>
    public Node Whole { get; }

    /// <summary>The parent of what lies on this floor.</summary>
    public Node Things { get; }

    /// <summary>The part of the world that this drawing covers.</summary>
    public Rect Area { get; }

    /// <summary>The drawing that continues this one to the right, if any.</summary>
    public Floor? NextWing { get; private set; }

    /// <summary>The area of this drawing and of all that continue it.</summary>
    public Rect WholeArea => NextWing is null ? Area : Area.Union(NextWing.WholeArea);

    /// <summary>Continues the floor to the right with another drawing, whose x starts at 0 again.</summary>
    public Floor AddWing(ArtSheet drawing) =>
        NextWing?.AddWing(drawing) ?? (NextWing = new(Island, Index, drawing, Whole, this));

    /// <summary>Shows scenery past the floor's right end during a ride from a longer one. Its x starts at that end.</summary>
    public void DrawsOn(ArtPart scenery) =>
        scenery.Show(Island.Tops).Position = new(
            WholeArea.Right,
            WholeArea.Center.Y,
            Depths.Backdrop - Depths.SceneryStep
        );

    /// <summary>
    /// The ship lies here, with the middle of its waterline at a marker, and leaves by the nearer end of the floor.
    /// If every floor has a mooring, it follows the child between them.
    /// </summary>
    public void MoorsShip(string at, string signpost) =>
        Island.ShipAt(this, this[at].Position.X).AddMooring(this, this[at], signpost);

    /// <summary>The depth of the ground at a height of the world.</summary>
    public float DepthAt(float y) => (y - Area.Bottom) * Depths.GroundSlope;

    /// <summary>Makes a prop of a part of the floor's own drawing.</summary>
    public Prop Prop(string name) =>
        this[name].Has<StaticObject>()
            ? throw new ContentException($"{name} is a prop already; keep what the first call gave.")
            : new(this, Art[name], PropId(Art[name].Name));

    /// <summary>Puts a prop from another drawing at a marker. At one of class "stands" it stands on the ground.</summary>
    public Prop Prop(ArtPart art, string at, string? name = null)
    {
        var prop = new Prop(art, this[at], PropId(name ?? art.Name));
        ReadParts(prop, art);
        return prop;
    }

    /// <summary>Puts a picture from another drawing at a marker, as scenery without a state.</summary>
    public Node Show(ArtPart art, string at) => art.Show(this[at]);

    /// <summary>Adds a marker that the drawing lacks, at a point measured in units from the drawing's origin.</summary>
    /// <returns>Its name, to give as "at".</returns>
    public string Mark(float x, float y, bool stands = true)
    {
        var marker = Root.MarkAt("Mark", (Root.Position.XY + new Vec2(x, y)).WithZ(DepthAt(Area.Top)));
        if (stands)
        {
            Stand(marker);
        }
        return marker.Name;
    }

    /// <summary>On the first visit a toy lies on whatever is at or below a marker.</summary>
    public Placement Put(Func<Toy> toy, string at) => Put(Toys.NameOf(toy), at);

    /// <inheritdoc cref="Put(Func{Toy}, string)"/>
    public Placement Put(string toy, string at) => Island.FirstState.Add(toy, this[at], this);

    /// <summary>On the first visit a toy lies at any node, such as a spot of a prop.</summary>
    public Placement Put(Func<Toy> toy, Node at) => Island.FirstState.Add(Toys.NameOf(toy), at, this);

    /// <summary>The first visit begins on this floor, with a marker in the middle of the view.</summary>
    public void StartsAt(string marker) => Island.StartAt(this, this[marker].Position.X);

    /// <summary>Sounds that are heard all over this floor.</summary>
    public void Sounds(Soundscape sounds) => sounds.AddTo(Whole);

    /// <summary>Sounds that are heard near a marker.</summary>
    public void Sounds(Soundscape sounds, string at, float reach = AudioController.DefaultDistance) =>
        sounds.AddTo(this[at], reach);

    /// <summary>
    /// Makes a part of the drawing a platform that follows the child from floor to floor, to the same place on each,
    /// with what stands on its shelves. The part must have the class "carries".
    /// </summary>
    public Elevator Elevator(string name, SoundType loop, SoundType arrival)
    {
        if (!Art[name].HasClass("carries"))
        {
            throw new ContentException($"{name} needs class=\"carries\" to be an elevator.");
        }
        var platform = this[name];
        var shaft = new Node($"{name}Shaft", Island.World);
        var height = platform.Position.Y - Whole.Position.Y;
        platform.SetParent(shaft);
        var elevator = shaft.Add(() =>
            new Elevator
            {
                m_Transform = platform,
                m_Floor = Index,
                m_LoopSound = loop,
                m_EndSound = arrival,

                // The platform sets off late, and still arrives about when the camera does.
                m_MoveWait = 0.15f,
                m_MoveSpeed = 7,
            }
        );
        Island.Finishing += () =>
            elevator.m_ElevatorFloorPosition = [.. Island.Floors.Select(floor => floor.Whole.Position.Y + height)];
        return elevator;
    }

    /// <summary>Tells analytics, where they are switched on, which part of the island the child looks at.</summary>
    private void AddZone(string name)
    {
        var zone = new Node($"{Island.Name} {name}", Island.Managers) { Layer = GameLayers.Zones };
        zone.Position = Area.Center;
        zone.Add(() => new BoxCollider { Size = Area.Size });
        zone.Add<GamePlayZone>();
    }

    private static Vec3 SceneryOrigin(Floor? left) =>
        left is null ? new(0, 0, Depths.Backdrop) : new(left.Area.Right, 0, left.Root.Position.Z - WingInFront);

    private string PropId(string name)
    {
        var number = _propsByName[name] = _propsByName.GetValueOrDefault(name) + 1;
        return $"{name}%{Index * 100 + number}";
    }
}
