/*
 * Builds the magic mirror with its spider, and the hungry bin, as extensions that a room calls
 * with the names of its markers. The mirror needs the spider, the tips and the mist first, because
 * its component is given all three. The bin is driven by a set of clips under the names that
 * RubishBin defines, and one player for them goes to its holder.
 */
using Marrowvale.Content.Features;
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Content.Islands.WitchHouse.ForestWing;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>Two things from the forest that the witch keeps indoors: her magic mirror and her hungry bin.</summary>
internal static class EnchantedFurniture
{
    /// <summary>
    /// The spider's anchor is moved this far, and AddTickle puts the touch area 0.2 further the
    /// same way, 0.5 from the marker in all.
    /// </summary>
    private const float SpiderInFront = 0.3f;

    public static void MagicMirror(this Floor room, string at, string spiderAt)
    {
        // The anchor moves before the spider is hung on it. The marker itself is shifted, so
        // anything else placed there would shift too.
        room[spiderAt].LocalPosition += Vec3.Back * SpiderInFront;
        room.Spider(spiderAt, DungeonToys.Sheet);
        // The model is looked up below the anchor because the call that hangs the spider is not
        // used for its result. It must come after that call.
        var spider = room[spiderAt].GetBelow<SpiderDynamicBehaviourModel>()!;
        spider.m_DownDistance = -0.8f;
        AddTickle(room[spiderAt], spider);

        var mirror = room.Prop(Props["WitchsMirror"], at).Touchable();
        mirror["Glitter"].Sparkles().OnRing(1.4, 1.2).Stream(2);
        // This one clip serves both ways: TwoWay makes a player from it, so the mist can clear and
        // gather again. The sound event sits in the middle.
        var clearing = new MotionClip("Clear", 0.9f)
            .Fade("Mist", 1, 0)
            .Event(0.5, nameof(ForestMagicMirror.PlayMagicSound));
        var tips = mirror.AddTips(screen: "Glass");
        var mist = mirror.TwoWay(clearing);
        mirror.Add(() =>
            new ForestMagicMirror
            {
                m_MagicTips = tips,
                m_Animator = mist,
                m_Spider = spider,
                m_StartAudio = ForestSounds.Floor2.ConvertionIntro,
                m_EndAudio = ForestSounds.Floor2.ConvertionOutro,
                m_LoopAudio = ForestSounds.Brom_Magic_Loop,
            }
        );

        // The mirror answers a touch while it shows a tip, too.
        mirror.BurstsOnTouch(ParticleType.MagicDust, CastleSounds.MagicDust);
    }

    private static void AddTickle(Node anchor, SpiderDynamicBehaviourModel spider)
    {
        const float Nearer = 0.2f;
        var place = new Node("Tickle", anchor) { LocalPosition = Vec3.Back * Nearer };

        // The capsule's ends lie 0.7 apart and its radius is 0.65, so the touch area is 2 wide and
        // 1.3 high, reaching from -0.8 to 0.5 about the anchor.
        var body = Bodies.Capsule(place, new(-0.35f, -0.15f), new(0.35f, -0.15f), 0.65f, PhysicsBodyType.Click, place);
        place.Add(() =>
            new SpiderTickle
            {
                Spider = spider,
                Body = body,
                Wriggle = spider.Node.CanPlay(
                    new MotionClip("Wriggle", 0.6f).Wobble("Body", 9).Squash("Legs", 1, 0.85, 1.1, 1)
                ),
            }
        );
        place.Add(() => new AudioOnDown { m_Sound = CastleSounds.Floor1.SpiderRelease });
    }

    public static void HungryBin(this Floor room, string at)
    {
        // The angle of the open lid is shared by the clips, so that they join: opening ends at
        // -55, where closing and chewing begin. Change it here only.
        const double Gape = -55;
        var bin = room.Prop(Props["HungryBin"], at).Touchable();
        // The lid has a touch body of its own, taken from the drawing of its brow, and the
        // component below is given that body to update.
        var lid = bin.AddBodies(PhysicsBodyType.Click, "Body/Lid/Brow")[0];
        lid.Node.Add(() => new UpdateColliderWhenVisible { m_Body = lid });
        // The chewing clip holds the lid open for its first two keys, shuts it, then lets it
        // chatter to -20 and -14 before it rests at 0. The body's squash has the same seven keys,
        // so it sinks to 0.9 just as the lid shuts. The pressed clip opens and closes again by
        // itself.
        var player = bin.Root.CanPlay(
            new MotionClip(RubishBin.m_IdleAnimation),
            new MotionClip(RubishBin.m_OpenAnimation, 0.3f).Turn("Lid", 0, Gape).Eased(Ease.OutBack),
            new MotionClip(RubishBin.m_CloseAnimation, 0.3f).Turn("Lid", Gape, 0),
            new MotionClip(RubishBin.m_SnapAnimation, 1.1f)
                .Turn("Lid", Gape, Gape, 0, -20, 0, -14, 0)
                .Squash("Body", 1, 1, 0.9, 1.06, 0.92, 1.04, 1),
            new MotionClip(RubishBin.m_PressedAnimation, 1)
                .Turn("Lid", 0, Gape, Gape, 0)
                .Squash("Body", 1, 1.08, 1.05, 1)
        );
        bin.AddHolder(() =>
            new RubishBin
            {
                m_Animation = player,
                m_ChewSound = ForestSounds.Floor2.SlimySlush,
                m_OpenSound = ForestSounds.Floor1.SkullUp,
                m_CloseSound = ForestSounds.Floor1.SkullDown,
            }
        );
        bin.SnapsWith(CastleSounds.Trash);
    }
}
