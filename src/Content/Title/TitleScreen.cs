/*
 * Builds the title screen "Intro": the seascape on one layer, and on another above it the buttons
 * for play, gift, grown-ups and numbernook. Everything lies under the node "Screen", which starts
 * hidden and carries the state graph from Entrances. IntroXmas2021 is added last, as it takes the
 * screen, the finished buttons and the animator. The graph has a looping rest, two arrivals that
 * lead into it and a departure, and its clips find their nodes by name, both those made here and
 * those from TitleArt's sheets.
 */
using Marrowvale.Content.Main;
using Marrowvale.Content.Widgets;
using Marrowvale.Game.WorldMap;
using Marrowvale.Learning.Hub;

namespace Marrowvale.Content.Title;

/// <summary>The first thing the child sees: the logo over the sea, and one big button.</summary>
internal static class TitleScreen
{
    private const string Whole = "";

    public static Node Build()
    {
        var root = Ui.Screen("Intro");
        var screen = root.AddLayer("Screen").Hidden().Node;
        // The second arrival and the departure animate fields of this UiGroup, so it must sit on
        // the very node that plays them.
        screen.Add<UiGroup>();
        screen.AddBlocker();

        // The drawing is the size of the logical screen, a little more than covers the canvas.
        var scene = TitleArt.Seascape(screen.AddLayer("Stage").AddBox("Corner").Anchored(Alignment.TopLeft, 0, 0).Node);
        // The scene has its origin at its top left corner and hangs from the same corner of the
        // screen, so the extra 0.05 of scale spills over the right and bottom edges.
        scene.LocalScale = Vec3.One * (Sprite.ArtPixelsPerUnit * Ui.Width / Screen.Width + 0.05f);

        // The sea need not be drawn under the learning screens.
        root.Add(() => new BrindleGUIHandler { gui = scene });

        var buttons = screen.AddLayer("Buttons");
        var play = AddPlayButton(buttons, screen);
        var gift = buttons
            .AddImage("Xmas", TitleArt.Pictures["Gift"].Sprite, 170, 180)
            .Pin(Alignment.BottomRight, 260, 22)
            .AsButton();
        // The gift rests until 0.8, then shakes with shrinking swings and comes back to 0, so the
        // loop has no jump.
        gift.Node.Plays(
            new MotionClip("Rattle", 4).Looping().Turn("", 0, (0.8, 0), (0.84, 8), (0.88, -8), (0.92, 5), (0.96, -3), 0)
        );
        AddGrownUpsIcon(buttons);
        var maths = buttons
            .AddRoundButton("Numbernook", Icon.Maths, Tone.Violet, 180)
            .Pin(Alignment.BottomRight, 40, 26);
        maths.OnClick(maths.Node.Add<ShowNumbernookScript>().DisplayNumbernookScreen);

        root.Add(() =>
            new IntroXmas2021
            {
                m_Intro = screen,
                m_PlayButton = play,
                m_XmasButton = gift,
                m_IntroAudio = GameSounds.TitleMusic,
                numbernook = maths.PoppingIn().Hidden().Node,
                m_Animator = screen.Follows(Entrances()),
            }
        );
        return root;
    }

    private static UiButton AddPlayButton(UiRect buttons, Node screen)
    {
        // The holder is a node of its own because two clips scale the play button: the entrances
        // scale "PlayHolder", and the beckoning scales the button inside it. On one node they
        // would overwrite each other.
        var holder = buttons.AddBox("PlayHolder").At(0, -310);
        var play = holder.AddScaleButton("Play", Icon.Play, Tone.Orange, 320);
        var beckon = play.Node.CanPlay(new MotionClip("Beckon", 1.6f).Looping().Scale("", 1, 1.07, 1));
        // This sits on the screen and not on the button, since the screen plays the arrivals,
        // whose event names UpdateLastColor.
        screen.Add(() => new IntroButtonColoring { m_ButtonAnimation = beckon });
        return play;
    }

    private static void AddGrownUpsIcon(UiRect buttons)
    {
        var button = buttons
            .AddScaleButton("GrownUpsIcon", Icon.People, Tone.Teal, 136)
            .Pin(Alignment.TopRight, 36, 30);
        button.OnClick(button.Node.Add<GrownUpsIcon>().OpenGrownUps);
    }

    private static StateGraph Entrances()
    {
        // Both arrivals go over to rest when they finish. The departure has no link, so nothing in
        // this graph leads on from it. Only the arrival from the islands also fades in, from 0 to
        // full alpha at 0.35.
        var rest = Rest();
        return new StateGraph()
            .State(rest)
            .State(Arrival(Intro.FirstScreen, 2))
            .State(
                Arrival(Intro.FromIslandsToIntro, 1.6f).Field<UiGroup>(Whole, nameof(UiGroup.Alpha), 0, (0.35, 1), 1)
            )
            .State(Departure())
            .Link(Intro.FirstScreen, rest.Name, When.Finished)
            .Link(Intro.FromIslandsToIntro, rest.Name, When.Finished);
    }

    /// <summary>A ripple runs through the letters now and then.</summary>
    private static MotionClip Rest()
    {
        var clip = new MotionClip("Rest", 5).Looping();
        foreach (var (i, letter) in TitleArt.Letters.Index())
        {
            // Each letter starts 0.03 after the one before it. The first hops from 0.4 to 0.51 and
            // the fifth from 0.52 to 0.63, so neighbours overlap and the hop looks like a wave.
            var start = 0.4 + 0.03 * i;
            clip.MoveY(letter, 0, (start, 0), (start + 0.05, 0.2), (start + 0.11, 0), 0);
        }

        return clip;
    }

    private static MotionClip Arrival(string name, float seconds)
    {
        // Every track ends at its resting value, 0 for moves and 1 for scales. Rest and Departure
        // set out from these values, so a change to an end here shows as a jump there.
        var clip = new MotionClip(name, seconds)
            .MoveX("ShipPlace", -7.5, (0.8, 0), 0)
            .MoveX("DragonPlace", 6, (0.1, 6), (0.75, 0), 0)
            .MoveY("SmallDragonPlace", 4.5, (0.25, 4.5), (0.85, 0), 0)
            .MoveY("Serpent", -3, (0.45, -3), (0.8, 0.1), 0)
            .ScaleX("Ribbon", 0, (0.45, 0), (0.62, 1.06), (0.72, 1), 1)
            .Scale("PlayHolder", 0, (0.5, 0), (0.66, 1.15), (0.76, 1), 1)
            .Event(0.8, nameof(IntroButtonColoring.UpdateLastColor));
        foreach (var (i, letter) in TitleArt.Letters.Index())
        {
            // Letters pop up from left to right, each 0.06 after the last. The fifth starts at
            // 0.39, overshoots to 1.2 at 0.51 and settles at 0.59, well before the event at 0.8.
            var start = 0.15 + 0.06 * i;
            clip.Scale(letter, 0, (start, 0), (start + 0.12, 1.2), (start + 0.2, 1), 1);
        }

        return clip;
    }

    /// <summary>Everyone sets off, and the sea melts into the map behind it.</summary>
    private static MotionClip Departure() =>
        new MotionClip(Intro.IntroEnd, 1.2f)
            .Field<UiGroup>(Whole, nameof(UiGroup.BlocksTouches), 0)
            .Field<UiGroup>(Whole, nameof(UiGroup.Alpha), 1, (0.45, 1), 0)
            .Scale("PlayHolder", 1, (0.08, 1.15), (0.28, 0), 0)
            .MoveY("LogoPlace", 0, (0.12, -0.25), (0.5, 6.5), 6.5)
            .MoveY("DragonPlace", 0, (0.15, -0.2), (0.6, 7), 7)
            .MoveY("SmallDragonPlace", 0, (0.1, -0.2), (0.5, 5), 5)
            .MoveY("Serpent", 0, (0.1, 0.1), (0.45, -3), -3)
            .MoveX("ShipPlace", 0, 5)
            .Scale("Stage", 1, (0.4, 1), 1.15);
}
