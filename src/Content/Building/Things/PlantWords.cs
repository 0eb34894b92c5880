namespace Marrowvale.Content.Building;

/// <summary>Bushes that part to show who hides in them, and stems that spring back.</summary>
internal static class PlantWords
{
    /// <summary>At a touch the halves "Left" and "Right" move apart, along with whatever the clip does.</summary>
    public static T Parts<T>(this Prop bush, MotionClip clip, double by)
        where T : ClickAnd2StateAnimation, new() =>
        bush.Add(() =>
            new T
            {
                m_Animation = bush.TwoWay(clip.Apart(by).Turn("Left", 0, 12, 4).Turn("Right", 0, -12, -4)),
                m_OnSound = MountainSounds.Floor3.BushOpen,
                m_OffSound = MountainSounds.Floor3.BushClose,
            }
        );

    public static MotionClip Apart(this MotionClip clip, double by) => clip.MoveX("Left", 0, -by).MoveX("Right", 0, by);

    public static PhysicsBody[] SideBodies(this Prop bush) =>
        [
            .. bush.AddBodies(PhysicsBodyType.Click, "Left/Aside"),
            .. bush.AddBodies(PhysicsBodyType.Click, "Right/Aside"),
        ];

    /// <summary>A seat on a part of a prop, behind whatever is drawn after that part.</summary>
    public static T Inside<T>(this Prop prop, string part, string pose)
        where T : SnapperHolderAnimation, new()
    {
        Spots.MakeRoom(prop, [prop[part]], SeatWords.Room);
        return prop.Part(part).AddSeat(pose, () => new T { m_AcceptGinats = false });
    }

    /// <summary>A seat in the part "Hollow", for whoever a <see cref="HiddenCharacterBush"/> hides.</summary>
    public static HiddenBushSnapperHolderAnimation AddHollow(this Prop bush)
    {
        var seat = bush.Inside<HiddenBushSnapperHolderAnimation>("Hollow", Poses.Hide);
        seat.m_SnapTransformName = "";
        return seat;
    }

    /// <summary>
    /// The seat, and whoever is in it, can be reached only while the bush is parted. Its marker "Cover" goes on below the
    /// leaves, where the foot of a long thing is.
    /// </summary>
    public static void Conceals(this Prop bush, HiddenBushSnapperHolderAnimation seat, HiddenCharacterBush parts)
    {
        parts.m_CharacterSnapper = seat;
        parts.m_OnBodies = [.. bush.SideBodies(), .. seat.GetAllBelow<PhysicsBody>()];
        parts.m_OffBodies =
        [
            .. bush.AddBodies(PhysicsBodyType.Click, "Shut"),
            .. bush.AddBodies(PhysicsBodyType.InteractionBlock, "Cover"),
        ];
    }

    /// <summary>The part "Crown" swings about "Bole": a pendulum that falls upwards stands up again by itself.</summary>
    public static (StaticVerletSystem System, VerletAtom Top) AddStem(this Prop plant)
    {
        var system = plant.Add(() =>
            new StaticVerletSystem
            {
                m_Gravity = Vec3.Up * 0.03f,
                m_Iterations = 1,
                m_UseStandBy = true,
            }
        );
        var bole = plant["Bole"];
        var crown = plant["Crown"];
        bole.Add(() => new VerletAtom { Stable = true });
        var top = crown.Add(() => new VerletAtom { m_Inertion = 0.93f });
        crown.Add(() =>
            new VerletDistanceConstrain
            {
                m_TA = bole,
                m_TB = crown,
                m_Tensile = 0.5f,
            }
        );
        return (system, top);
    }
}
