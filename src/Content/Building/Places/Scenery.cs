using Tumbo.Game.Misc;

namespace Marrowvale.Content.Building;

/// <summary>Words for scenery that moves by itself, without a clip.</summary>
internal static class Scenery
{
    private const float SoftEdge = 0.2f;

    public static void Spins(this Node wheel, float degreesPerSecond) =>
        wheel.Add<RotatingElement>(spin => spin.m_Speed = degreesPerSecond);

    /// <summary>The picture runs downwards through its own frame, so many times a second.</summary>
    public static void Flows(this Node water, float speed) =>
        water.Add<MaterialOffsetAnimation>(flow => flow.m_YSpeed = speed);

    public static void Flickers(this Node glow) =>
        glow.Add<SpriteAlphaFlickering>(flame =>
            (flame.m_Sprite, flame.m_Max, flame.m_RandomInterval, flame.m_FTarget) = (
                glow.Get<SpriteView>()!,
                0.75f,
                0.25f,
                1
            )
        );

    /// <summary>The picture flashes up now and then, as a facet does when it catches the sun.</summary>
    public static void Glints(this Node star)
    {
        star.Add<Rotate>();
        star.Add<ScaleByAngle>();
    }

    /// <summary>Bursts in a repeating rhythm, in place of a steady stream.</summary>
    public static void Puffs(this ParticleEmitter smoke, params (int Count, float Pause)[] rhythm)
    {
        smoke.Rate = 0;
        smoke.Node.Add<TimedParticleEmiter>(timer =>
        {
            timer.m_Particles = smoke;
            timer.m_List =
            [
                .. rhythm.Select(puff => new ParticleTimeAndCount { m_Count = puff.Count, m_Time = puff.Pause }),
            ];
        });
    }

    /// <summary>Takes something costly out of play while a picture beside it is off the screen.</summary>
    public static void OnlyWhileSeen(this Node costly, Node picture) =>
        picture.GetOrAdd<EnableOnVisible>().m_Object.Add(costly);

    /// <summary>Bends a level picture in the wind, from its left end on.</summary>
    public static void Flutters(this Node ribbon)
    {
        const int Spans = 3;
        var picture = ribbon.Get<SpriteView>()!;
        var area = picture.Sprite!.Bounds;
        var strip = new Node("Strip", ribbon);

        // The first and the last joint only steer the curve.
        var joints = Enumerable
            .Range(-1, Spans + 3)
            .Select(i => new Node($"Joint{i}", strip) { LocalPosition = new(area.Left + area.Width * i / Spans, 0) })
            .ToArray();
        foreach (var (i, joint) in joints.Index().Skip(2))
        {
            joint.Add<AnimUpDown>(wave => (wave.m_Amplitude, wave.m_Speed) = (0.03f * i, 4));
        }
        strip.Add<AdvancedLineOnTransforms>(line =>
        {
            (line.m_Sprite, line.m_Transforms, line.m_Width) = (picture.Sprite, joints, area.Height / 2);
            (line.m_HermitePointsCount, line.m_Color1) = (4, Rgba.White);
        });
        picture.Enabled = false;
    }

    /// <summary>Cuts a picture off at the edges of another part, however it moves.</summary>
    public static void ShowsOnly(this Floor floor, string part, string within)
    {
        var (node, box) = (floor[part], floor.Art[within].Bounds);
        var corner = floor[within].ToWorld(box.Min);
        node.Get<SpriteView>()!.Enabled = false;
        node.Add<MeshView>(view => (view.Mesh, view.Material) = (floor.Art[part].ToMesh(), new(Look.Clipped)));
        node.Add<SvgBoxRect>(clip => clip.m_LimitBox = new(corner.X, corner.Y, box.Width, box.Height));
    }

    /// <summary>Fills a marker's shape with a soft-edged light that fades from its top to its bottom.</summary>
    public static void SoftLight(this Floor floor, string marker, Rgba colour)
    {
        var (light, top, bottom) = floor.LayOutLight(marker);
        var polygon = light.Add<GradientColorPolygonAntialiased>();
        (polygon.m_Colors, polygon.m_Width) = ([colour, colour.WithAlpha(0)], SoftEdge);
        (polygon.m_From, polygon.m_To) = (top, bottom);
        polygon.PassDataToMesh(polygon.BuildData());
    }

    /// <summary>As <see cref="SoftLight"/>, for a lamp's beam, whose corners run counter-clockwise.</summary>
    public static void Beam(this Floor floor, string marker, Rgba colour)
    {
        var (light, top, bottom) = floor.LayOutLight(marker);
        light.Add<ColorPolygonEx>(polygon =>
        {
            (polygon.m_Color, polygon.m_ColorTo, polygon.m_UseGradient) = (colour, colour.WithAlpha(0), true);
            (polygon.m_From, polygon.m_To, polygon.m_Width, polygon.m_CCW) = (top, bottom, SoftEdge, true);
        });
    }

    private static (Node Light, Node Top, Node Bottom) LayOutLight(this Floor floor, string marker)
    {
        var (corners, area) = (floor.Art[marker].Outline, floor.Art[marker].Bounds);
        var light = new Node("Light", floor[marker]);
        Array.ForEach(corners, corner => _ = new Node("Corner", light) { LocalPosition = corner });
        return (
            light,
            new Node("Top", floor[marker]) { LocalPosition = new(0, area.Top) },
            new Node("Bottom", floor[marker]) { LocalPosition = new(0, area.Bottom) }
        );
    }
}
