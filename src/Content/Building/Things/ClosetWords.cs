using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Building;

/// <summary>The words for closets: a long row that scrolls behind a window, and doors in front of it.</summary>
internal static class ClosetWords
{
    private const float ScrollPerFrame = 0.1f;
    private const float RowRoom = 0.4f;
    private const float OpenAngle = 112;

    /// <summary>A bay counts as out of sight a little early, so that none shows beyond the closet's sides.</summary>
    private const float SeenShare = 0.85f;

    /// <summary>A closet whose marker "Row" scrolls behind the shape "Window" while "LeftArrow" or "RightArrow" is held.</summary>
    /// <param name="thing">Its shapes "LeftSide" and "RightSide", each a bay wide, cover what slides out of the window.</param>
    /// <param name="bays">Each builds one bay of the row below the node that it is given.</param>
    /// <param name="bayWidth">The room for one bay.</param>
    public static Closet AddCloset(this Thing thing, IEnumerable<Action<Node>> bays, float bayWidth)
    {
        var row = Spots.MakeRoom(thing, [thing["Row"]], RowRoom)[0];
        var window = thing.Art["Window"].Bounds;
        foreach (var (i, furnish) in bays.Index())
        {
            var bay = new Node($"Bay{i + 1}", row) { LocalPosition = Vec3.Right * ((i + 0.5f) * bayWidth) };
            bay.Add<CameraClipEntity>().SetSize(new(bayWidth * SeenShare, window.Height));
            furnish(bay);
        }

        var closet = AddWindow(thing, row, Corner(thing, "Low", window.Min), Corner(thing, "High", window.Max));
        closet.m_Right = new Node("End", row) { LocalPosition = Vec3.Right * (row.Children.Count * bayWidth) };
        closet.m_ScrollSpeed = ScrollPerFrame;
        AddArrow(thing.Part("LeftArrow"), closet, 1);
        AddArrow(thing.Part("RightArrow"), closet, -1);
        thing.Blocks("LeftSide").Blocks("RightSide");
        return closet;
    }

    /// <summary>A closet that does not scroll: a part of it vanishes while its one door is shut.</summary>
    public static Closet AddCubicle(this Thing thing, string hidden)
    {
        var row = new Node("Row", thing);
        var closet = AddWindow(thing, row, row, row);
        closet.m_HidersTransform = thing[hidden];
        closet.m_ClosetHidersCount = 1;
        return closet;
    }

    /// <summary>"LeftDoor" and "RightDoor", each with its origin on its hinge, open the closet's window by halves.</summary>
    public static Doors[] AddDoubleDoors(this Thing thing, Closet closet)
    {
        var window = thing.Art["Window"].Bounds;
        var pair = thing.Add(() =>
            new ClosetDoubleDoors
            {
                m_LeftBottom = closet.m_LeftBottom,
                m_RightTop = closet.m_RightTop,
                m_LeftAlternate = Corner(thing, "MiddleLow", new(window.Center.X, window.Bottom)),
                m_RightAlternate = Corner(thing, "MiddleHigh", new(window.Center.X, window.Top)),
                m_Closet = closet,
                m_Container = closet.m_ClipContainer,
            }
        );
        return
        [
            AddDoor(thing.Part("LeftDoor"), pair, right: false),
            AddDoor(thing.Part("RightDoor"), pair, right: true),
        ];
    }

    private static Node Corner(Thing thing, string name, Vec2 at) => new(name, thing["Window"]) { LocalPosition = at };

    private static Closet AddWindow(Thing thing, Node row, Node low, Node high)
    {
        var container = thing.Add(() => new CameraClipContainer { m_LeftBottom = low, m_RightTop = high });
        return thing.Add(() =>
            new Closet
            {
                m_LeftBottom = low,
                m_RightTop = high,
                m_ClipContainer = container,
                m_ScrollTransform = row,
                m_HidersTransform = row,
                m_Left = row,
                m_Right = row,
            }
        );
    }

    private static void AddArrow(Thing arrow, Closet closet, float direction) =>
        arrow
            .Touchable()
            .Add(() =>
                new ClosetButton
                {
                    m_Closet = closet,
                    m_Direction = direction,
                    m_IdleTransform = arrow["Idle"],
                    m_PressedTransform = arrow["Pressed"],
                }
            );

    /// <summary>One door of a pair, with its origin on its hinge.</summary>
    public static Doors AddDoor(this Thing leaf, DoubleDoors pair, bool right)
    {
        // The bodies stay behind on the frame, since they could not follow a turn about the upright.
        var hinge = leaf.Root.Parent!.MarkAt("Hinge", leaf.Root.Position);
        var box = leaf.Art.Bounds;
        var outwards = right ? Bodies.SmallestRadius : -Bodies.SmallestRadius;
        var shut = Bodies.Polygon(hinge, leaf.Art.Outline, PhysicsBodyType.Click, leaf);
        var foot = new Vec2(outwards, box.Bottom + Bodies.SmallestRadius);
        var head = new Vec2(outwards, box.Top);
        var open = Bodies.Capsule(hinge, foot, head, Bodies.SmallestRadius, PhysicsBodyType.Click, leaf);
        return leaf.Add(() =>
            new Doors
            {
                m_ColliderClosed = shut,
                m_ColliderOpened = open,
                m_DoubleDoors = pair,
                m_RightDoor = right,
                m_TargetAngle = right ? -OpenAngle : OpenAngle,
                m_OpenSound = CastleSounds.DoorsOpen,
                m_CloseSound = CastleSounds.DoorsClose,
            }
        );
    }
}
