/*
 * Builds the worm and its hole around one Bezier curve. AddSkin lays a textured line along the
 * curve, the head sits at the curve's end, and the mouth, the throat and the behaviour model all
 * hold the same curve, so that they move as one. Each piece takes references to those made before
 * it, which fixes the order: hole, curve, skin, head, throat, behaviour.
 */
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Content.Islands.WitchHouse.ForestWing;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The worm that leans out of its hole, stretches after a finger and spits jellies.</summary>
internal static class GiantWorm
{
    private const int BodyPoints = 32;
    private const float Girth = 0.8f;
    private const float LumpGirth = 1.3f;
    private const float HeadInFront = 0.05f;

    /// <summary>The depth that a jelly needs to pass behind the skin.</summary>
    private const float JellyRoom = 0.3f;

    public static void AddWorm(this Floor wing, string at)
    {
        var hole = wing.Prop(Props["WormHole"], at);
        Spots.MakeRoom(hole, [hole["Inside"]], JellyRoom);
        var body = hole[WormDynamicBehaviourModel.CurveName];
        // Four points: the start at the body node's own origin, two that shape the neck, and the
        // resting place of the head. The last is shifted by 0.05 in depth so that the head stays
        // in front of the skin.
        var curve = body.Add(() =>
            new BezierCurve
            {
                points =
                [
                    Vec3.Zero,
                    hole.Art.PositionOf("Neck"),
                    hole.Art.PositionOf("Nape"),
                    hole.Art.PositionOf("Rest").WithZ(-HeadInFront),
                ],
            }
        );
        var lump = AddSkin(curve);

        var worm = Thing.On(hole, Props["GiantWorm"]).Touchable();
        // 1 is the far end of the curve, so the head starts exactly where the skin stops.
        worm.Root.Position = curve.GetPoint(1);
        worm["Spit"].Stars(10, 0.8, Hues.Party);
        worm.Add(() =>
            new WormMouthWidth
            {
                m_Line = lump.m_Line!,
                m_Curve = curve,
                m_Mouth = worm["Mouth"],
                m_ScaleFactor = 1 / Girth,
            }
        );

        // These are the makers themselves, not toys. Toys.Template turns each into a template for
        // the throat to create jellies from.
        Func<Toy>[] jellies =
        [
            JellyFolk.CherryJelly,
            JellyFolk.OrangeJelly,
            JellyFolk.BlueberryJelly,
            JellyFolk.LimeJelly,
        ];
        var throat = worm.Add(() =>
            new WarmObjectInstantiator
            {
                m_PossibleObjectsToCreate = [.. jellies.Select(Toys.Template)],
                m_InitialScale = 0.6f,
                m_Line = lump,
                m_Curve = curve,
                m_HiddenObjectTransform = hole["Inside"],
                m_Particles = worm["Spit"],
            }
        );
        worm.Add(() =>
            new WormDynamicBehaviourModel
            {
                m_Curve = curve,
                m_Min = hole["Min"],
                m_Max = hole["Max"],
                m_Instantiator = throat,
            }
        );
        // The wobble's path leads from the hole into the worm's face. It holds only because the
        // worm was put on the hole under the name "GiantWorm".
        hole.Answers(
            new MotionClip("Crumble", 0.6f).Squash("Rim", 1, 0.86, 1.06, 1).Wobble("GiantWorm/Mouth/Face", 28),
            DropSounds.Stone
        );
    }

    /// <summary>
    /// Returns the component that sets the width, because the caller needs it twice: for its line,
    /// to fit the mouth, and as a whole, so that the throat can drive the lump between 0.8 and 1.3.
    /// </summary>
    private static LineRendererSetWidth AddSkin(BezierCurve curve)
    {
        var skin = Props["WormSkin"].Sprite;
        var line = curve.Node.Add(() =>
            new LineView
            {
                Material = new() { Texture = skin.Texture },
                Width = 1,
                TextureLength = skin.Bounds.Width,
                Count = BodyPoints,
            }
        );
        curve.Node.Add(() => new LineRendererFollowBezier { m_Line = line, m_Curve = curve });
        return curve.Node.Add(() =>
            new LineRendererSetWidth
            {
                m_Line = line,
                m_Factor = WarmObjectInstantiator.Rest,
                m_MinValue = Girth,
                m_MaxValue = LumpGirth,
            }
        );
    }
}
