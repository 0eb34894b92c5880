namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Summit;

/// <summary>What the summit's playthroughs share.</summary>
internal static class SummitPlay
{
    public const string Child = "Redhead";

    public static Playtest Start() => Playtest.OnIsland(Worlds.DwarfMountain, floor: 2);

    /// <summary>A point above the free ground beside a thing.</summary>
    public static Vec2 Beside(this Playtest play, string thing, float aside = 0, float height = 1.4f) =>
        new(play.Find(thing).Position.X + aside, 19 + height);

    /// <summary>A new toy, which has landed beside a thing.</summary>
    public static Node PutBeside(this Playtest play, string toy, string thing, float aside)
    {
        play.ScrollTo(thing);
        var made = play.Put(toy, play.Beside(thing, aside, 0.4f));
        play.Run(0.3f);
        return made;
    }

    public static void VisitDownstairs(this Playtest play)
    {
        play.JumpToFloor(1);
        play.Run(0.5f);
        play.JumpToFloor(2);
        play.Run(0.1f);
    }

    /// <summary>One of the ways in which a sequence is cut short.</summary>
    public static void Interrupt(this Playtest play, string how) =>
        (
            how switch
            {
                "save" => play.SaveNow,
                "floor" => play.VisitDownstairs,
                "leave" => play.LeaveAndComeBack,
                _ => (Action)(() => { }),
            }
        )();

    /// <summary>How far a thing moves, across and up, in some seconds.</summary>
    public static Vec2 Travel(this Playtest play, Node thing, float seconds)
    {
        var least = thing.Position.XY;
        var most = thing.Position.XY;
        for (var left = seconds; left > 0; left -= 0.1f)
        {
            play.Run(0.1f);
            least = Vec2.Min(least, thing.Position.XY);
            most = Vec2.Max(most, thing.Position.XY);
        }
        return most - least;
    }

    public static string PoseOf(this Playtest play, string character) =>
        play.Find(character).Get<CharacterAnimator>()!.MainAnimation;
}
