using Marrowvale.Content.Dragons;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>A gong that every dragon of the village comes to circle.</summary>
internal static class DragonGong
{
    /// <summary>The dragons circle widely enough for several not to hover in a heap.</summary>
    private const float HalfWidth = 5.5f;
    private const float HalfHeight = 1.6f;

    /// <param name="wing">Where the gong stands.</param>
    /// <param name="at">The gong's marker.</param>
    /// <param name="over">The marker that the dragons circle.</param>
    /// <param name="halfHeight">How far the dragons go above and below that marker.</param>
    public static VikingsGongCall AddTo(Floor wing, string at, string over, float halfHeight = HalfHeight)
    {
        var gong = wing.Prop(DragonKit.Sheet[nameof(DragonGong)], at).SoundsOnTouch(RovidavSounds.Gong);
        return gong.Add(() =>
            new VikingsGongCall
            {
                m_FlyCenterTransform = wing[over],
                m_CenterRadius = HalfWidth,
                m_ElipsoidYMul = halfHeight / HalfWidth,
                m_Animation = gong.Root.CanPlay(
                    new MotionClip(CallSteps.GongClip, 1.9f).Wobble("Disc", 18).ScaleX("Disc", 1, 0.88, 1, 0.95, 1)
                ),
            }
        );
    }

    /// <summary>On the first visit a dragon is already circling.</summary>
    public static void Attracts(this VikingsGongCall gong, DragonLook look, Floor wing, string at)
    {
        var flight = new LeviathenCenterAutoFlyMicroSaveData { Caller = gong.Node.Name };
        wing.PutDragon(look, at)
            .Hovering()
            .With<BehaviourModelBase>(
                new BehaviourModelBaseMicroSaveData
                {
                    Model = ColorDragonBehaviourModel.AutoFly,
                    ModelParameters = RecordJson.Write(flight),
                }
            );
    }
}
