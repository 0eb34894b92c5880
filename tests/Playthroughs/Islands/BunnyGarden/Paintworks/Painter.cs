using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Paintworks;

/// <summary>What the playthroughs of the paintworks share.</summary>
internal static class Painter
{
    public static Playtest Start(string lookingAt)
    {
        var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 1);

        // The eggs stay where they are until a test moves them.
        Stage.Find<SuperEggManager>()!.m_Time = float.MaxValue;
        play.ScrollTo(lookingAt);
        return play;
    }

    public static T The<T>(this Playtest play, string thing)
        where T : class => play.Find(thing).GetBelow<T>(includeInactive: true)!;

    /// <summary>A point on the path, so far to the side of a thing.</summary>
    public static Vec2 Beside(this Playtest play, string thing, float aside) =>
        new(play.Find(thing).Position.X + aside, Floor.Spacing - 4.6f);

    public static Node PutPot(this Playtest play, Rgba colour, Vec2 at, float fill = 1)
    {
        var pot = play.Put("PaintPot", at);
        pot.Get<Acrylics>()!.FillWith(colour);
        pot.Get<Acrylics>()!.SetFillRate(fill);
        return pot;
    }

    public static void PopDownstairs(this Playtest play, bool saving = false)
    {
        var x = play.ViewCentre.X;
        play.JumpToFloor(0);
        play.Run(0.1f);
        if (saving)
        {
            play.SaveNow();
        }
        play.JumpToFloor(1);
        play.LookAt(x);
        play.Run(0.1f);
    }

    /// <summary>Steers the gun until its mark is on a point, and lets go.</summary>
    public static void ShootAt(this Playtest play, Func<Vec2> target)
    {
        var gun = play.The<GardensPosterGun>("PaintGun");
        play.Grab("PaintGun");
        for (var correction = 0; correction < 4; correction++)
        {
            var miss = target() - gun.m_Trigger.Position.XY;
            play.MoveTo(gun.Node.Position.XY + new Vec2(miss.X, miss.Y / gun.m_YMulFix.X), by: "Grip");
            play.Run(0.1f);
        }
        play.Lift();
        play.Run(0.4f);
    }

    public static void AssertIs(this Rgba actual, Rgba expected) =>
        Assert.Equal(ColorConverter.Convert(expected), ColorConverter.Convert(actual));
}
