using Marrowvale.Content.Dragons;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The catapult on the beach, and the dragons in the water and the air that wait for its shots.</summary>
internal static class LagoonCatapult
{
    /// <summary>The frame and the arm leave the ground together, so that even the planks by the wheels move.</summary>
    private static readonly ClipKey[] Hop = [0, (0.28, 0.32), (0.5, 0), (0.68, 0.1), (0.84, 0), 0];

    public static void AddTo(Floor wing)
    {
        var catapult = wing.Place(nameof(LagoonCatapult), at: "CatapultSpot");
        var dragon = wing.Place("WaterDragon", at: "WaterDragonSpot");
        // The dragons circle between the water dragon's head and the top of the view.
        var gong = DragonGong.AddTo(wing, at: "GongSpot", over: "SkyOverLagoon", halfHeight: 0.5f);
        gong.Attracts(DragonLook.Sunny, wing, at: "SkyOverLagoon");
        var cup = catapult.Part("Cup").HoldsAnything(widest: 1.6f);
        dragon.Shakes(CastleSounds.WaterSplash, part: "Centre", by: 11);
        dragon.Touchable("Brow").Touchable("Throat").Touchable("Fluke");
        catapult.Add(() =>
            new VikingsCatapult
            {
                m_Animation = catapult.Root.Plays(
                    new MotionClip(VikingsCatapult.IdleClip),
                    new MotionClip(VikingsCatapult.ReadyClip, 0.5f).Turn("Arm", 0, -20).Ending(ClipEnd.Hold),
                    new MotionClip(VikingsCatapult.GoClip, 0.12f).Turn("Arm", -20, 50).Ending(ClipEnd.Hold)
                ),
                m_Collider = catapult.AddBodies(PhysicsBodyType.Click, "Touch")[0],
                m_Holder = cup.Get<SnapperHolder>(),
                m_HolderTransform = catapult["Flier"],
                m_Transforms = catapult.All("Point"),
                m_ButtonTransform = catapult["PullHint"],
                m_DragonsCatchZone = (PhysicsCapsule)catapult.AddBodies(LagoonWing.Area, "Airspace")[0],
                m_FallPlace = (PhysicsCapsule)catapult.AddBodies(LagoonWing.Area, "Shore")[0],
                m_Caller = gong,
                m_WaterColliders = [wing["Lagoon"]],
                m_DragonLeftTransform = dragon["Left"],
                m_DragonRightTransform = dragon["Right"],
                m_DragonCenterTransform = dragon["Centre"],
                m_DragonSnapPosition = dragon["Mouth"],
                m_DragonAnimation = dragon["Swimmer"].Plays(DragonClips()),
            }
        );

        // A mere tap is too short to draw the arm, so the catapult creaks.
        var creak = catapult.Root.CanPlay(
            new MotionClip("Creak", 1)
                .Wobble("Frame", 7)
                .MoveY("Frame", Hop)
                .MoveY("Arm", Hop)
                .Wobble("Cup", 14)
                .Scale("PullHint", 1, (0.3, 1.35), 0.9, 1)
        );
        catapult.Add(() => new ShiverOnTouch { Shiver = creak });
    }

    private static MotionClip[] DragonClips() =>
        [
            new MotionClip(VikingsCatapult.OutClip, 3)
                .Looping()
                .ScaleY("Neck", 0.7)
                .ScaleX("Neck", 0.8)
                // The head is so high that things that float before it don't hide its face.
                .MoveY("Head", -0.5, -0.44, -0.5)
                .Sway("Tail", 9),
            new MotionClip(VikingsCatapult.InClip, 1)
                .Looping()
                .Turn("Head", 12, 17, 12)
                .Turn("Jaw", -28)
                .Sway("Tail", 14),
            new MotionClip(VikingsCatapult.EatClip, 0.4f)
                .Looping()
                .Turn("Jaw", 0, -18, 0)
                .Squash("Face", 1, 0.94, 1)
                .Sway("Tail", 14),
            new MotionClip(VikingsCatapult.SpitClip, 2.2f)
                .Turn("Head", 0, (0.3, -8), (0.65, -14), (0.77, 26), 0)
                .Turn("Jaw", -14, (0.7, -14), (0.78, -36), 0),
        ];
}
