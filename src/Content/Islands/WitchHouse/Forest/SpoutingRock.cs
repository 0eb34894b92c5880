/*
 * Furnishes the forest wing with the spouting rock. AddWaterfall places the prop, gives it one
 * WaterfallCenter, and then adds two eyes and three bathing places, whose parts are found by name
 * in the rock's drawing. The centre comes first because both eyes take it when they are made. The
 * eyes are tied to each other afterwards, and each bathing place gets its own splash and holder.
 * The methods share no fields: what one step needs from another is passed as an argument or
 * returned.
 */
using Marrowvale.Content.Bathing;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The rock with a face, whose beard of cream, mud or water falls on three bathers.</summary>
internal static class SpoutingRock
{
    public static void AddWaterfall(this Floor wing)
    {
        var rock = wing.Prop(ForestWing.Props["Waterfall"], at: "WaterfallSpot");
        Array.ForEach(rock.All("Flow"), streaks => streaks.Flows(0.8f));
        wing.Sounds(Soundscape.Brook, at: "WaterfallSpot");
        // The falls are the children of one node, so the drawing decides how many there are,
        // whereas the sprays are listed by hand in Sprays. A new kind of fall therefore needs a
        // change in both places.
        var centre = rock.Add(() =>
            new WaterfallCenter
            {
                m_FallsGmeObjects = rock["Falls"].ChildrenSnapshot(),
                m_SnapperHolderTransform = rock["Places"],
                m_ParticlesGmeObjects = [.. Sprays(rock).Select(spray => spray.Within(2.5, 0.05).Node)],
            }
        );
        // Gives the centre its value for the island's first state, so the rock is set to water
        // there and not to cream or mud.
        wing.Island.FirstState.Set(centre, new IntMicroSaveData { ValueI = WaterfallCenter.Water });

        var left = AddEye(rock.Part("LeftEye"), centre, -1);
        var right = AddEye(rock.Part("RightEye"), centre, 1);
        // Each eye needs the other, so the links can be set only once both have been made.
        left.m_OtherEye = right;
        right.m_OtherEye = left;

        rock.Part("Muzzle")
            .Answers(new MotionClip("Sneeze", 0.7f).Squash("", 1, 1.08, 0.92, 1.04, 1), CastleSounds.WaterSplash);

        // Bathers who can turn round face the middle.
        AddPlace(rock, "LeftPlace", WaterFallSH.Flipped);
        AddPlace(rock, "RightPlace", WaterFallSH.Unflipped);
        // AddPlace builds the place and also returns its spot. The side places ignore that result
        // and start without a bather, while the middle one uses it to seat the girl.
        wing.Put(People.Girl, at: AddPlace(rock, "MiddlePlace", WaterFallSH.AsItComes)).Held();
        wing.Put(Toiletries.Towel, at: wing.TowelHook(at: "TowelSpot").All("Spot")[0]).Held();
    }

    /// <summary>
    /// Starts one emitter for each kind of fall, in the order cream, mud, water. The caller narrows
    /// them all to the same area and keeps just their nodes.
    /// </summary>
    private static ParticleEmitter[] Sprays(Prop rock) =>
        [
            rock["CreamSpray"]
                .Emits(Bits.Heart)
                .Stream(4)
                .Upwards((0.6, 1.2), 40)
                .Living((1, 1.6))
                .Sized((0.2, 0.35))
                .Coloured(Hues.Pink),
            rock["MudSpray"]
                .Emits(Bits.Leaf)
                .Stream(8)
                .Towards(-90, (2.4, 3))
                .Living(1.3)
                .Sized((0.3, 0.45))
                .Spinning()
                .Coloured(Hues.Foliage),
            rock["WaterSpray"].Bubbles().Stream(6),
        ];

    /// <summary>The eye on the left steps back, and looks to the right at its neighbour.</summary>
    private static WaterFallEye AddEye(Thing eye, WaterfallCenter centre, int direction)
    {
        // The node's name goes in front of each clip name, so renaming the node also renames the
        // clips that the eye plays.
        var name = eye.Root.Name;
        // The direction turns the look inwards. For the left eye, -0.26 * -1 moves the pupil by
        // 0.26, and for the right eye, -0.26 * 1 moves it by -0.26, so the two pupils move towards
        // each other.
        var player = eye.Root.Plays(
            new MotionClip(name + WaterFallEye.Idle, 7)
                .Looping()
                .MoveX("Pupil", 0, -0.12, -0.12, 0, 0.12, 0.12, 0)
                .Show("Squint", 0.9, 0.93),
            new MotionClip(name + WaterFallEye.Look, 1).Looping().MoveX("Pupil", -0.26 * direction).Scale("Ball", 1.12),
            new MotionClip(name + WaterFallEye.Pressed, 1).Looping().Show("Squint").Squash("Ball", 0.85)
        );
        return eye.SoundsOnTouch(ForestSounds.Floor1.WaterFallButton)
            .Add(() =>
                new WaterFallEye
                {
                    m_Animation = player,
                    m_Center = centre,
                    m_Direction = direction,
                }
            );
    }

    /// <returns>The bather's spot.</returns>
    private static Node AddPlace(Prop rock, string name, int facing)
    {
        var place = rock.Part(name);
        // The splash is built switched off and handed to the holder below, both as an emitter and
        // as a node. Without the last call it would spray over an empty place from the start.
        var splash = place["Splash"]
            .Emits(Bits.Drop)
            .Stream(26)
            .Within(0.35, 0.1)
            .Upwards((1.8, 3), 130)
            .Falling(9)
            .Living(0.55)
            .Sized((0.14, 0.24))
            .Streaking()
            .Coloured(Hues.Cream)
            .Off();
        // The holder asks for things tagged as figures, so a towel or another toy without that tag
        // does not match. Its room consists of the single node Spot.
        place.AddHolder(
            () =>
                new WaterFallSH
                {
                    m_SplashParticles = [splash],
                    m_SplashTransform = splash.Node,
                    m_Direction = facing,
                    m_SnapTransformName = BottomSnapperHolder.BottomMark,
                },
            new()
            {
                m_SnapTags = [Figure.Tag],
                m_SnapSound = CastleSounds.WaterSplash,
                m_Effect = ParticleType.FRS_WaterSplashForSnap,
            },
            Spots.MakeRoom(place, [place["Spot"]], SeatWords.Room)
        );
        place.Answers(new MotionClip("Bob", 0.7f).MoveY("Stone", 0, -0.14, 0.05, 0), DropSounds.Stone);
        // This is the same node that the holder was given as its room, so a figure put here by the
        // caller stands where a snapped one would.
        return place["Spot"];
    }
}
