using Tumbo.Game.Misc;

namespace Marrowvale.Content.Building;

/// <summary>Words for scenery that moves by itself, without a clip.</summary>
internal static class Scenery
{
    private const float SoftEdge = 0.2f;

    public static void Spins(this Node wheel, float degreesPerSecond) =>
        wheel.Add(() => new RotatingElement { m_Speed = degreesPerSecond });

    /// <summary>The picture runs downwards through its own frame, so many times a second.</summary>
    public static void Flows(this Node water, float speed) =>
        water.Add(() => new MaterialOffsetAnimation { m_YSpeed = speed });

    public static void Flickers(this Node glow) =>
        glow.Add(() =>
            new SpriteAlphaFlickering
            {
                m_Sprite = glow.Get<SpriteView>()!,
                m_Max = 0.75f,
                m_RandomInterval = 0.25f,
                m_FTarget = 1,
            }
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
        smoke.Node.Add(() =>
            new TimedParticleEmiter
            {
                m_Particles = smoke,
                m_List =
                [
                    .. rhythm.Select(puff => new ParticleTimeAndCount { m_Count = puff.Count, m_Time = puff.Pause }),
                ],
            }
        );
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
            joint.Add(() => new AnimUpDown { m_Amplitude = 0.03f * i, m_Speed = 4 });
        }
        strip.Add(() =>
            new AdvancedLineOnTransforms
            {
                m_Sprite = picture.Sprite,
                m_Transforms = joints,
                m_Width = area.Height / 2,
                m_HermitePointsCount = 4,
                m_Color1 = Rgba.White,
            }
        );
        picture.Enabled = false;
    }

    /// <summary>Cuts a picture off at the edges of another part, however it moves.</summary>
    public static void ShowsOnly(this Floor floor, string part, string within)
    {
        var node = floor[part];
        var box = floor.Art[within].Bounds;
        var corner = floor[within].ToWorld(box.Min);
        node.Get<SpriteView>()!.Enabled = false;
        node.Add(() => new MeshView { Mesh = floor.Art[part].ToMesh(), Material = new(Look.Clipped) });
        node.Add(() => new SvgBoxRect { m_LimitBox = new(corner.X, corner.Y, box.Width, box.Height) });
    }

    /// <summary>Fills a marker's shape with a soft-edged light that fades from its top to its bottom.</summary>
    public static void SoftLight(this Floor floor, string marker, Rgba colour)
    {
        var (light, top, bottom) = floor.LayOutLight(marker);
        var polygon = light.Add<GradientColorPolygonAntialiased>();
        polygon.m_Colors = [colour, colour.WithAlpha(0)];
        polygon.m_Width = SoftEdge;
        polygon.m_From = top;
        polygon.m_To = bottom;
        polygon.PassDataToMesh(polygon.BuildData());
    }

    /// <summary>As <see cref="SoftLight"/>, for a lamp's beam, whose corners run counter-clockwise.</summary>
    public static void Beam(this Floor floor, string marker, Rgba colour)
    {
        var (light, top, bottom) = floor.LayOutLight(marker);
        light.Add(() =>
            new ColorPolygonEx
            {
                m_Color = colour,
                m_ColorTo = colour.WithAlpha(0),
                m_UseGradient = true,
                m_From = top,
                m_To = bottom,
                m_Width = SoftEdge,
                m_CCW = true,
            }
        );
    }

    private static (Node Light, Node Top, Node Bottom) LayOutLight(this Floor floor, string marker)
    {
        var corners = floor.Art[marker].Outline;
        var area = floor.Art[marker].Bounds;
        var light = new Node("Light", floor[marker]);
        Array.ForEach(corners, corner => _ = new Node("Corner", light) { LocalPosition = corner });
        return (
            light,
            new Node("Top", floor[marker]) { LocalPosition = new(0, area.Top) },
            new Node("Bottom", floor[marker]) { LocalPosition = new(0, area.Bottom) }
        );
    }
}
