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

    /// <summary>Enough for a jelly to pass behind the skin.</summary>
    private const float JellyRoom = 0.3f;

    public static void AddWorm(this Floor wing, string at)
    {
        var hole = wing.Prop(Props["WormHole"], at);
        Spots.MakeRoom(hole, [hole["Inside"]], JellyRoom);
        var body = hole[WormDynamicBehaviourModel.CurveName];
        var curve = body.Add<BezierCurve>(it =>
            it.points = [
                Vec3.Zero,
                hole.Art.PositionOf("Neck"),
                hole.Art.PositionOf("Nape"),
                hole.Art.PositionOf("Rest").WithZ(-HeadInFront),
            ]
        );
        var lump = AddSkin(curve);

        var worm = Thing.On(hole, Props["GiantWorm"]).Touchable();
        worm.Root.Position = curve.GetPoint(1);
        worm["Spit"].Stars(10, 0.8, Hues.Party);
        worm.Add<WormMouthWidth>(it =>
            (it.m_Line, it.m_Curve, it.m_Mouth, it.m_ScaleFactor) = (lump.m_Line!, curve, worm["Mouth"], 1 / Girth)
        );

        Func<Toy>[] jellies =
        [
            JellyFolk.CherryJelly,
            JellyFolk.OrangeJelly,
            JellyFolk.BlueberryJelly,
            JellyFolk.LimeJelly,
        ];
        var throat = worm.Add<WarmObjectInstantiator>(it =>
        {
            (it.m_PossibleObjectsToCreate, it.m_InitialScale) = ([.. jellies.Select(Toys.Template)], 0.6f);
            (it.m_Line, it.m_Curve, it.m_HiddenObjectTransform, it.m_Particles) = (
                lump,
                curve,
                hole["Inside"],
                worm["Spit"]
            );
        });
        worm.Add<WormDynamicBehaviourModel>(it =>
            (it.m_Curve, it.m_Min, it.m_Max, it.m_Instantiator) = (curve, hole["Min"], hole["Max"], throat)
        );
        hole.Answers(
            new MotionClip("Crumble", 0.6f).Squash("Rim", 1, 0.86, 1.06, 1).Wobble("GiantWorm/Mouth/Face", 28),
            DropSounds.Stone
        );
    }

    private static LineRendererSetWidth AddSkin(BezierCurve curve)
    {
        var skin = Props["WormSkin"].Sprite;
        var line = curve.Node.Add<LineView>(it =>
            (it.Material, it.Width, it.TextureLength, it.Count) = (
                new() { Texture = skin.Texture },
                1,
                skin.Bounds.Width,
                BodyPoints
            )
        );
        curve.Node.Add<LineRendererFollowBezier>(it => (it.m_Line, it.m_Curve) = (line, curve));
        return curve.Node.Add<LineRendererSetWidth>(it =>
            (it.m_Line, it.m_Factor, it.m_MinValue, it.m_MaxValue) = (
                line,
                WarmObjectInstantiator.Rest,
                Girth,
                LumpGirth
            )
        );
    }
}
