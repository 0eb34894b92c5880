namespace Marrowvale.Content.Map;

/// <summary>Carries points of Sea.svg onto the tilted sea, and lays or stands drawings there.</summary>
internal static class Chart
{
    /// <summary>World units to one unit of the map's drawings.</summary>
    public const float Scale = 2.8f;

    /// <summary>How steeply the camera looks down on the sea, in degrees.</summary>
    public const float Pitch = 59;

    /// <summary>The sea is tilted so that the camera looks nearly along z, and further things sort behind.</summary>
    private const float Tilt = -50;

    /// <summary>Puts the middle of the chart near the middle of the camera's pan limits.</summary>
    private const float MiddleZ = -6;

    public static ArtSheet Sheet => Art.Sheet("Map/Sea");

    public static ArtSheet Afloat => Art.Sheet("Map/Afloat");

    /// <summary>The sea's own frame: x right, y up from the water, z away.</summary>
    public static Quat Frame => Quat.FromAngles(Tilt, 0, 0);

    /// <summary>How much flat drawings are stretched, so that the camera sees them as they were drawn.</summary>
    private static float Stretch => 1 / MathF.Sin(Pitch * Maths.Deg2Rad);

    public static Vec3 ToWorld(Vec2 point, float height = 0) =>
        Frame * new Vec3(point.X * Scale, 0, point.Y * Scale * Stretch + MiddleZ) + Vec3.Up * (height * Scale);

    /// <summary>An upright node at a point of the chart, in the drawings' units.</summary>
    public static Node Stand(string name, Node parent, Vec2 point) => new Node(name, parent).StandingAt(point);

    extension(Node node)
    {
        public Node StandingAt(Vec2 point) => node.Posed(point, Quat.Identity, Vec3.One);

        public Node LyingAt(Vec2 point) => node.Posed(point, Quat.FromAngles(Tilt + 90, 0, 0), new(1, Stretch, 1));

        /// <summary>Square to the camera, for words and buttons.</summary>
        public Node FacingAt(Vec2 point) => node.Posed(point, Quat.FromAngles(Tilt + Pitch, 0, 0), Vec3.One);

        public Node Sorted(MapOrder order)
        {
            Array.ForEach(
                node.GetAllBelow<Drawable>(includeInactive: true),
                drawable => drawable.SortingOrder = (int)order
            );
            return node;
        }

        private Node Posed(Vec2 point, Quat rotation, Vec3 shape)
        {
            node.Position = ToWorld(point);
            node.Rotation = rotation;
            node.LocalScale = shape * (Scale / (node.Parent?.WorldScale.X ?? 1));
            return node;
        }
    }
}

/// <summary>The map's sorting orders, from back to front. Standing things sort by distance among themselves.</summary>
internal enum MapOrder
{
    Depths = -9,
    Underwater,
    Waves,
    Shallows,
    Foam,
    Land,
    Standing = 0,
    Sky,
    Signs,
}
