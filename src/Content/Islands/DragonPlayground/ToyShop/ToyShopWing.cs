/*
 * Furnishes the toy shop around its wheel. Furnish adds the wheel and then hands the bell, the
 * music hand, the television and the box to helpers, before it sees to lamp, balloons, seat and
 * gems. The bell and the music hand are dragon calls and get their flight path from Circles, each
 * around a centre of its own. In the other helpers, clips are tied to components by names and
 * events, which must agree on both sides.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.DragonPlayground;
using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The toy shop, where a wheel of toys turns behind glass and each costs a diamond.</summary>
internal static class ToyShopWing
{
    public static ArtSheet Drawing => PlaygroundIsland.Sheet("ToyShop/ToyShop");

    public static void Furnish(Floor wing)
    {
        ToyWheel.AddTo(wing);
        AddBell(wing.Prop("ShopBell").Touchable(), wing["BellCentre"]);
        AddMusicHand(wing.Prop("MusicHand").Touchable(), wing["TuneCentre"]);
        AddTelevision(wing.Prop("Television").Touchable());
        AddJack(wing.Prop("JackInTheBox").Touchable());

        var lamp = wing.Prop("StarLamp").Touchable();
        lamp.Add(() => new DShopLights { m_Lights = lamp.All("Light") });
        // The same lights are given to DShopLights above; here they only get their gentle sway.
        Array.ForEach(lamp.All("Light"), light => light.Loops(Liveliness.Every(5).Sway("", 5)));

        Liveliness.SetMoving(wing["FarDragon"], wing.Art["FarDragon"]);
        wing.Prop("Balloons").Answers(new MotionClip("Bump", 1.4f).Wobble("Body", 14), RovidavSounds.CloudImpact);
        wing.GemFlower(at: "GemSpot");
        wing.Put(Seats.Cushion, at: "CushionSpot");
        wing.Put(Diamonds.CutDiamond, at: "FirstGem").Cut(1, DiamondColors.Blue);
    }

    private static void AddBell(Prop bell, Node centre) =>
        bell.Add<DShopBell>(call =>
        {
            call.Circles(centre);
            // The clip bears the name that DShopBell declares, by which the component can ask for
            // it.
            call.m_Animation = bell.Root.CanPlay(new MotionClip(DShopBell.RingClip, 1.2f).Wobble("Swing", 28));
            call.m_SoundType = RovidavSounds.BellRing;
        });

    private static void AddMusicHand(Prop piano, Node centre)
    {
        var idle = new MotionClip(RovidavMusicHand.IdleClip, 3).Looping().Sway("Arm", 3).Sway("Glove", 5);
        // Early in each round the clip raises an event named after the Signal method of
        // RovidavMusicHandCommand. As the clip loops, the signal comes again for as long as it
        // runs.
        var run = new MotionClip(RovidavMusicHand.RunClip, 1.6f)
            .Looping()
            .Turn("Arm", 6, 30, 8, 22, 2, 34, 10, 24, 6)
            .Turn("Glove", -6, -36, 4, -10, -2, -44, 0, -14, -6)
            .Event(0.1, nameof(RovidavMusicHandCommand.Signal));
        piano.EmitsWhileHeld(piano["Notes"].Music().Stream(6));
        var hand = piano.Add<RovidavMusicHand>(call =>
        {
            call.Circles(centre);
            call.m_Animation = piano.Root.Plays(idle, run);
            call.m_SoundType = RovidavSounds.Fanfaras;
        });
        // The command needs the hand it works for, so it is added after it.
        piano.Add(() => new RovidavMusicHandCommand { m_Hand = hand });
        piano.Stirs(EverydayWords.Bulge());
    }

    private static void AddTelevision(Prop set)
    {
        // The picture first widens from 0 to 1 while it is only 0.04 high, then opens to full
        // height, like an old tube warming up. The event calls for ShopTV's Open.
        var start = new MotionClip(ShopTV.StartClip, 0.5f)
            .ScaleX("Picture", 0, (0.4, 1), 1)
            .ScaleY("Picture", 0.04, (0.4, 0.04), 1)
            .Event(0.1, nameof(ShopTV.Open));
        // The way back: the height falls to 0.04 by the middle of the clip while the width stays
        // at 1, and then the line shrinks to nothing.
        var stop = new MotionClip(ShopTV.StopClip, 0.4f)
            .ScaleX("Picture", 1, (0.5, 1), 0)
            .ScaleY("Picture", 1, (0.5, 0.04), 0.04);
        set.SoundsOnTouch(RovidavSounds.LightMchine);
        var tips = set.AddTips(screen: "Screen");
        var player = set.Root.CanPlay(stop, start);
        set.Add(() => new ShopTV { m_MagicTips = tips, m_Animator = player });
        set.Stirs(new MotionClip("Twang", 0.7f).Wobble("Aerial", 14));
    }

    private static void AddJack(Prop box)
    {
        const string Play = nameof(TwoStateAnimationAudio.PlayOnKey);
        // Key times are shares of the clip, which is why 0.8 fits a clip of length 0.6. The lid
        // flies to 125 and falls back to 115; the jack waits until 0.2, leaps to 1.95, dips to 1.5
        // and rests at 1.62. The events carry a direction before their key, so "Jump" is meant for
        // opening and "Shut" for closing.
        var spring = new MotionClip("Spring", 0.6f)
            .Turn("Lid", 0, (0.3, 125), 115)
            .MoveY("Jack", 0, (0.2, 0), (0.6, 1.95), (0.8, 1.5), 1.62)
            .ScaleY("Coil", 0, (0.4, 0), (0.6, 1.45), (0.8, 0.9), 1)
            .Event(0.15, Play, TwoStateAnimationAudio.Backward + "Shut")
            .Event(0.2, Play, TwoStateAnimationAudio.Forward + "Jump");
        var motion = box.TwoWay(spring);
        foreach (var part in (string[])["Lid", "Coil", "Jack"])
        {
            // One name is asked for and the first body taken, so a part without a body would throw
            // here. The component then gets that body to keep it in step with what is visible.
            var body = box.AddBodies(PhysicsBodyType.Click, part)[0];
            body.Node.Add(() => new UpdateColliderWhenVisible { m_Body = body });
        }
        box.Add(() => new Simple2StateAnimationWithActionDown { m_Animation = motion });
        // Keys and sounds are matched by place: "Jump" goes with the horn and "Shut" with the
        // chest. The keys must be spelt as in the clip's events.
        box.SoundsOnTouch(PickSounds.Wood)
            .Add(() =>
                new TwoStateAnimationAudio
                {
                    m_Controller = motion,
                    m_Keys = ["Jump", "Shut"],
                    m_Sounds = [RovidavSounds.FunnyHorn, CastleSounds.ChestClose],
                }
            );
    }
}
