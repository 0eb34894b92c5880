using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Beds;

/// <summary>What the playthroughs of the garden's beds share.</summary>
internal static class Gardener
{
    /// <summary>Seed places, counted in the order in which the wing lays them out.</summary>
    public const int Sunflower = 1;
    public const int Dug = 5;
    public const int Closed = 6;
    public const int YoungTulip = 7;
    public const int Tomatoes = 8;
    public const int UnderFeeder = 12;

    public static Playtest Start() => Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);

    extension(Playtest play)
    {
        public Node Place(int number) => play.FindAll("SeedPlace").Single(place => place.Name == $"SeedPlace%{number}");

        public GardenGrowingLC? PlantIn(int place) => play.Place(place).GetBelow<GardenGrowingLC>();

        public SeedPlaceVisualsType LookOf(int place) => play.Place(place).Get<SeedPlaceVisuals>()!.m_State;

        public SeedPack[] Packs(int kind) =>
            [.. play.FindAll("SeedPack").Select(pack => pack.Get<SeedPack>()!).Where(pack => pack.m_Index == kind)];

        public Vec2 Over(int place, float height = 0.3f) => play.Place(place).Position.XY + Vec2.Up * height;

        /// <summary>A point on the path in front of the greenhouse.</summary>
        public Vec2 FreeGround() => play.Find("PottingTable").Position.XY + new Vec2(-0.3f, -1.2f);

        /// <summary>Brings what the finger holds down from above, so that it passes over no other place.</summary>
        public void LowerOnto(int place, string by = "Tip", float height = 0.3f)
        {
            play.MoveTo(play.HeldBy()!.Position.XY with { Y = 1 });
            play.BringTo(play.Over(place) with { Y = 1 });
            play.MoveTo(play.Over(place, height), by);
        }

        /// <summary>Ends with the finger in mid-view, since at the edge it would go on scrolling.</summary>
        public void BringTo(Vec2 point)
        {
            play.MoveTo(point);
            play.FingerMove(Screen.Center, 0.1f);
            play.LookAt(point.X);
            play.Run(0.2f);
            play.MoveTo(point);
        }

        public int TimesHeard(string sound) => play.Sounds.Played.Count(name => name == sound);

        public void SaveAndGoUpstairs()
        {
            play.SaveNow();
            play.GoUpstairs();
        }

        public void GoUpstairs()
        {
            play.JumpToFloor(1);
            play.Run(0.5f);
            play.JumpToFloor(0);
            play.Run(0.1f);
        }
    }
}
