/*
 * Builds the animated pictures of the title from art sheets. Seascape puts the scene together,
 * fills its empty places with the ship, two dragons and the logo, and starts a looping clip on
 * each moving part. Both dragons come from Dragon, which takes a sheet, a scale and a tempo. The
 * clips find their nodes by name, so a node renamed in a sheet must be renamed here as well.
 * TitleScreen moves the places themselves, while the clips here move what is inside them, so that
 * entrances and idle motion do not overwrite each other.
 */
namespace Marrowvale.Content.Title;

/// <summary>The pictures of the title screen, each with the life of its own that goes on while it is shown.</summary>
internal static class TitleArt
{
    public static ArtPart Logo => Art.Sheet("Title/Logo")["Logo"];

    public static ArtSheet Pictures => Art.Sheet("Title/Pictures");

    /// <summary>The nodes of the logo's large letters, from left to right.</summary>
    public static string[] Letters => ["LetterT", "LetterU", "LetterM", "LetterB", "LetterO"];

    /// <summary>Builds the whole scene, with its top left corner at the origin.</summary>
    public static Node Seascape(Node parent)
    {
        var scene = Art.Sheet("Title/Seascape").Root.Build(parent);
        scene.Plays(Weather());
        scene["Serpent"].Plays(Swim());
        scene["Leap"].Plays(Leap());
        Art.Sheet("Title/Ship")["Ship"].Build(scene["ShipPlace"]).Plays(Sail());
        GreenDragon(scene["DragonPlace"], 0.84f);
        RedDragon(scene["SmallDragonPlace"], 0.56f);
        Logo.Build(scene["LogoPlace"]);
        return scene;
    }

    /// <summary>A dragon that faces left.</summary>
    public static Node GreenDragon(Node parent, float scale) =>
        Dragon(Art.Sheet("Title/Dragon"), parent, new(scale, scale, 1), 4.5f);

    /// <summary>A dragon that faces right.</summary>
    public static Node RedDragon(Node parent, float scale)
    {
        // Each pair holds a colour of the dragon's sheet and the one that replaces it, so a colour
        // changed in the drawing must be changed here too.
        var sheet = Art.Sheet("Title/Dragon")
            .Recoloured(
                ("#6cbf59", "#f2726a"),
                ("#58a94f", "#dd5a5a"),
                ("#3c8448", "#a8353a"),
                ("#a9e08f", "#ffb9a6"),
                ("#f79a3e", "#ffd45e"),
                ("#e67f2e", "#f0b238"),
                ("#ffb866", "#ffe9a0"),
                ("#b9621e", "#c9922a")
            );
        // The negative x scale mirrors the drawing, which faces left by itself.
        var dragon = Dragon(sheet, parent, new(-scale, scale, 1), 3.1f);
        // This can be set once and for all, as the dragon's clips sway the head but do not scale
        // it.
        dragon["Flier/Head"].LocalScale = Vec3.One * 1.2f;
        return dragon;
    }

    private static Node Dragon(ArtSheet sheet, Node parent, Vec3 scale, float seconds)
    {
        // Wing beats in one hover. The flap lasts seconds / beats, so 4.5 / 4 = 1.125 seconds for
        // the green dragon and 0.775 for the red one, and both loops meet again after each hover.
        const int beats = 4;
        var dragon = sheet["Dragon"].Build(parent);
        dragon.LocalScale = scale;
        // The eyes blink once in each hover: open at 0.6, nearly shut at 0.625 and open again at
        // 0.65.
        dragon.Plays(
            new MotionClip("Hover", seconds)
                .Looping()
                .Bob("Flier", 0.2)
                .Sway("Flier", 3)
                .Lagging(0.2)
                .Sway("Head", 5)
                .Lagging(0.35)
                .ScaleY("Eyes", 1, (0.6, 1), (0.625, 0.05), (0.65, 1), 1)
        );
        // The flap plays on "Flier", a node below the one that hovers, so two loops of different
        // length run side by side.
        dragon["Flier"]
            .Plays(
                new MotionClip("Flap", seconds / beats)
                    .Looping()
                    .Turn("Wing", 12, -14, 12)
                    .ScaleY("Wing", 1, 0.62, 1)
                    .Turn("FarWing", 4, -14, 4)
                    .Lagging(0.06)
                    .ScaleY("FarWing", 1, 0.65, 1)
                    .Lagging(0.06)
                    .Sway("Tail", 4)
                    .Sway("TailTip", 10)
                    .Lagging(0.2)
                    .Sway("Leg", 6)
            );
        return dragon;
    }

    private static MotionClip Weather()
    {
        // The rays end at -30 and start again from 0, so the loop shows no jump only if they look
        // the same after a turn of 30 degrees. Linear easing keeps their speed even across that
        // point.
        var clip = new MotionClip("Weather", 12)
            .Looping()
            .Turn("Rays", 0, -30)
            .Eased(Ease.Linear)
            .MoveX("Gulls", 0, 0.5, 0);
        foreach (var (i, wave) in ((string[])["FarWave", "MiddleWave", "NearWave"]).Index())
        {
            // Nearer waves swing further and lag more: i = 0 reaches 0.25 and i = 2 reaches 0.55.
            // Repeat(2, -reach, reach) gives five keys that end on the value they began with, so
            // the loop closes.
            var reach = 0.25 + 0.15 * i;
            clip.MoveX(wave, Repeat(2, -reach, reach))
                .Lagging(0.17 * i)
                .MoveY(wave, Repeat(4, -0.04, 0.05))
                .Lagging(0.08 * i);
        }

        // The sheet must have four clouds and four glints, numbered from 1.
        for (var i = 1; i <= 4; i++)
        {
            clip.MoveX($"Cloud{i}", -0.35, 0.35, -0.35).Lagging(0.23 * i);
            clip.Scale($"Glint{i}", Repeat(4, 0.2, 1.1)).Lagging(0.07 * i);
        }

        // The gulls flap 12 and 14 times in the 12 seconds, from opposite ends of the stroke, so
        // they drift in and out of step. Whole numbers of flaps keep the loop closed.
        return clip.ScaleY("Gull1", Repeat(12, 1, 0.3)).ScaleY("Gull2", Repeat(14, 0.3, 1));
    }

    private static MotionClip Sail() =>
        new MotionClip("Sail", 3)
            .Looping()
            .Sway("Boat", 2.6)
            .Bob("Boat", 0.07)
            .Lagging(0.25)
            .ScaleX("Sail", 1, 1.04, 1)
            .ScaleX("Pennant", Repeat(3, 1, 0.8))
            .Sway("Pennant", 6)
            .Turn("Arm", Repeat(3, -14, 10))
            .Sway("Boy", 4)
            .Lagging(0.15)
            .Sway("Girl", 3)
            .Lagging(0.3);

    /// <summary>
    /// The second hump lags twice as much as the first, so that the rise travels along the body.
    /// </summary>
    private static MotionClip Swim() =>
        new MotionClip("Swim", 3.4f)
            .Looping()
            .Sway("Neck", 4)
            .Bob("Hump1", 0.08)
            .Lagging(0.25)
            .Bob("Hump2", 0.08)
            .Lagging(0.5)
            .ScaleY("Eyes", 1, (0.3, 1), (0.33, 0.05), (0.36, 1), 1);

    /// <summary>The fish goes round a pivot below the screen, and waits down there.</summary>
    private static MotionClip Leap() =>
        new MotionClip("Leap", 5).Looping().Turn("", 120, (0.3, 120), (0.62, -120), -120);

    /// <summary>Keys that go from one value to another and back, a number of times.</summary>
    private static ClipKey[] Repeat(int times, double from, double to) =>
        [.. Enumerable.Range(0, 2 * times + 1).Select(i => (ClipKey)(i % 2 == 0 ? from : to))];
}
