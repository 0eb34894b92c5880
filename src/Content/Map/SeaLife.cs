/*
 * Lays out the sea from the chart's sheet, where markers give the places and, through ArtOf, the
 * pictures to put there. AddTo builds the water, then the sights, ice and clouds, then the
 * travellers, whose courses are drawn as outlines. A course has one MapTrackMaster, which is
 * handed to the convoys and shoals that follow it. Obstacles reads the same markers of sights and
 * ice, so one that is moved on the sheet also moves the ship's way round it. Gulls are added
 * apart, at whatever point a caller gives.
 */
using Marrowvale.Content.Main;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Map;

/// <summary>The sea between the islands, and all that floats, swims and flies there.</summary>
internal static class SeaLife
{
    private const float SwellSeconds = 5;
    private const float FlockScale = 2.1f;
    private const int FlockSize = 3;
    private const float CloudHeight = 1.2f;

    /// <summary>The wing poses of one beat; each is held for a few of the bird's quick frames.</summary>
    private static readonly int[] WingBeat = [1, 1, 1, 2, 2, 2, 3, 3, 3, 4, 4, 5, 5, 5, 4, 4, 3, 3, 3, 3, 3, 2, 2, 2];

    public static void AddTo(Node root)
    {
        var sea = new Node("Sea", root);
        AddWater(sea);
        AddSights(sea);
        AddTravellers(new Node("Travellers", root) { Rotation = Chart.Frame });
    }

    /// <summary>The patches of the chart that the ship must go round, beside the islands.</summary>
    public static IEnumerable<Rect> Obstacles() =>
        Chart
            .Sheet["Sights"]
            .Children.Concat(Chart.Sheet["Ice"].Children)
            .Select(marker => Rect.FromCenter(marker.SheetPosition, new Vec2(1, 0.35f) * ArtOf(marker).Bounds.Width));

    public static void AddGulls(Node parent, Vec2 point)
    {
        var spot = Chart.Stand("Gulls", parent, point);
        // Multiplies rather than sets, to keep whatever scale Stand gave the spot.
        spot.LocalScale *= FlockScale;
        spot.Add(() => new BirdsSpot { m_Count = FlockSize, m_Template = new Template("Gull", Gull) });
    }

    /// <summary>
    /// A marker holds the place and a name in data-art, while the picture itself is in
    /// Chart.Afloat. Markers in Sights, Ice, Clouds and Waves therefore need that attribute.
    /// </summary>
    private static ArtPart ArtOf(ArtPart marker) => Chart.Afloat[marker.Attribute("data-art")!];

    private static Node Gull()
    {
        // Set here, since a bird made from the template once the map is built misses the pass that
        // puts the map's nodes on the camera's layer.
        var gull = new Node { Layer = GameLayers.Map };
        var directions = new Node[BirdEntity.Directions];
        for (var i = 0; i < directions.Length; i++)
        {
            // Five pictures fill the 24 frames of a beat. Pose 4 is "Gull4" for direction 3 but
            // "GullLeft4" for direction 0, so both sets need the poses 1 to 5.
            var side = i is >= 2 and <= 5 ? "Gull" : "GullLeft";
            Sprite[] frames = [.. WingBeat.Select(pose => Chart.Afloat[$"{side}{pose}"].Sprite)];
            directions[i] = new Node($"Direction{i}", gull)
                .Add(() => new BirdSpriteContainer { m_Sprites = frames })
                .Node;
            directions[i].Add(() => new SpriteView { Sprite = frames[0] });
        }
        gull.Add(() => new BirdEntity { m_Transforms = directions });
        return gull.Sorted(MapOrder.Sky);
    }

    private static void AddWater(Node sea)
    {
        var depths = new Node("Depths", sea);
        // This query is lazy: the patches are built only when the combiner's list below runs
        // through it. Read it just once, as a second pass would build them all again.
        var patches = Chart
            .Sheet["Depths"]
            .Children.Select(patch =>
                patch.Build(depths, asMeshes: true).LyingAt(patch.SheetPosition).Sorted(MapOrder.Depths)
            );
        depths.Add(() => new MapCombiner { m_Transforms = [.. patches], m_ColorInclude = true });

        var compass = Chart.Sheet["Compass"];
        compass.Show(sea).LyingAt(compass.SheetPosition).Sorted(MapOrder.Waves);

        var waves = new Node("Waves", sea);
        var swell = Liveliness.Every(SwellSeconds);
        var sets = Chart.Sheet["Waves"].Children;
        foreach (var (index, set) in sets.Index())
        {
            var node = new Node(set.Name, waves);
            foreach (var marker in set.Children)
            {
                ArtOf(marker).Show(node, marker.Name).StandingAt(marker.SheetPosition).Sorted(MapOrder.Waves);
            }
            // Spreads the sets evenly over the beat: four of them get 0, 0.25, 0.5 and 0.75.
            // Without the cast, whole-number division would give 0 to each and they would swell
            // together.
            var lag = (double)index / sets.Count;
            // The clip finds each set by its node's name. The drift jumps back from 0.5 to -0.5 at
            // the end of a beat, just when the fade is at 0, so the jump is not seen. Both need
            // the same lag to stay in step.
            swell
                .Fade(set.Name, 0, 0.9, 0.9, 0)
                .Lagging(lag)
                .MoveX(set.Name, -0.5, 0.5)
                .Eased(Ease.Linear)
                .Lagging(lag);
        }
        waves.Plays(swell);
    }

    private static void AddSights(Node sea)
    {
        foreach (var marker in Chart.Sheet["Sights"].Children)
        {
            var sight = Place(marker, sea);
            if (ArtOf(marker).HasClass("floats"))
            {
                // Moves only the art inside, so the sight itself keeps its place on the chart.
                sight["Art"].Add(() => new MapUpDown { m_Amplitude = 0.04f });
            }
        }
        foreach (var marker in Chart.Sheet["Ice"].Children)
        {
            var floe = Place(marker, sea);
            floe.Add(() =>
                new MapIce
                {
                    m_Transform = floe["Art"],
                    m_Distance = 0.25f,
                    m_Speed = 0.5f,
                }
            );
        }
        foreach (var marker in Chart.Sheet["Clouds"].Children)
        {
            // Place has stood the cloud at sea level, so the position is written over afterwards
            // to lift it.
            Place(marker, sea).Sorted(MapOrder.Sky).Position = Chart.ToWorld(marker.SheetPosition, CloudHeight);
        }
    }

    private static Node Place(ArtPart marker, Node sea) =>
        ArtOf(marker).Alive(sea, marker.Name).StandingAt(marker.SheetPosition);

    private static void AddTravellers(Node parent)
    {
        // The three convoys share this course, and their leads of 0, 90 and 170 keep them well
        // apart along it.
        var regatta = AddCourse(parent, "Regatta", speed: 1.5f);
        AddConvoy(regatta, lead: 0, spacing: 4.5f, "RedBoat", "YellowBoat", "VioletBoat");
        AddConvoy(regatta, lead: 90, spacing: 4.5f, "YellowBoat", "RedBoat");
        AddConvoy(regatta, lead: 170, spacing: 5, "Tug", "VioletBoat");
        AddConvoy(AddCourse(parent, "Bay", speed: 0.8f), lead: 0, spacing: 4, "RedBoat", "Tug");
        AddConvoy(
            AddCourse(parent, "Serpent", speed: 0.9f),
            lead: 0,
            spacing: 1.8f,
            "SerpentHead",
            "SerpentHump",
            "SerpentTail"
        );
        AddShoal(AddCourse(parent, "Fish", speed: 1.4f), "Fish", count: 6);
        AddShoal(AddCourse(parent, "Shoal", speed: 1.7f), "Fish", count: 8);
        AddShoal(AddCourse(parent, "Turtles", speed: 0.6f), "Turtle", count: 3);
    }

    private static MapTrackMaster AddCourse(Node parent, string name, float speed)
    {
        var course = new Node(name, parent);
        var path = new Node("Path", course);
        // The points become children of the path in the order of the outline, and the master is
        // given only their parent.
        foreach (var point in Chart.Sheet.Root.OutlineOf("Courses/" + name))
        {
            Chart.Stand("Point", path, point);
        }
        return course.Add(() => new MapTrackMaster { m_PathTransform = path, m_Speed = speed });
    }

    private static void AddConvoy(MapTrackMaster course, float lead, float spacing, params string[] members)
    {
        var line = new Node("Convoy", course.Node).Add<MapSimpleLine>();
        line.m_Master = course;
        line.m_DistanceFromMaster = lead;
        // Negative, so that members trail behind the lead in the order they are named. With a lead
        // of 90 and a spacing of 4.5, the second boat belongs at 85.5.
        line.m_TransformsStep = -spacing;
        line.m_Transforms = Array.ConvertAll(
            members,
            name =>
            {
                var member = Chart.Afloat[name].Alive(line.Node).StandingAt(Vec2.Zero);
                member["Art"].Add(() => new MapUpDown { m_Amplitude = 0.025f });
                return member.Add<FacesItsWay>().Node;
            }
        );
    }

    private static void AddShoal(MapTrackMaster course, string animal, int count)
    {
        var shoal = new Node("Shoal", course.Node).Add<MapCompany>();
        shoal.m_Master = course;
        shoal.m_TransformsStep = 1.4f;
        shoal.m_PrependDistance = 1;
        // The chain has five links however many animals there are; only the entities below follow
        // the count.
        shoal.m_Transforms = [.. Enumerable.Range(0, 5).Select(_ => new Node("Link", shoal.Node))];
        shoal.m_Entities = [.. Enumerable.Range(0, count).Select(_ => Swimmer(animal, shoal.Node))];
    }

    private static Node Swimmer(string animal, Node shoal)
    {
        var swimmer = new Node(animal, shoal);
        var art = Chart.Afloat[animal].Show(swimmer, "Art").LyingAt(Vec2.Zero);
        // LyingAt is wanted for the way the art lies, but it also places it on the chart. This
        // puts it back at the middle of its swimmer, so the order matters.
        art.LocalPosition = Vec3.Zero;
        art.Get<SpriteView>()!.Tint = Rgba.White.WithAlpha(0.8f);
        return swimmer.Sorted(MapOrder.Underwater);
    }
}
