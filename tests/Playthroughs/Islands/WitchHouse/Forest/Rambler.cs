namespace Marrowvale.Playthroughs.Islands.WitchHouse.Forest;

/// <summary>Ways about the witch's forest.</summary>
internal static class Rambler
{
    public static Playtest Arrive() => Playtest.OnIsland(Worlds.WitchHouse, floor: 0);

    extension(Playtest play)
    {
        /// <summary>A point so far from a thing's origin.</summary>
        public Vec2 By(string thing, float x, float y) => play.Find(thing).Position.XY + new Vec2(x, y);

        public bool Shows(string part) => play.Find(part).IsActiveSelf;

        /// <summary>A save and a visit to the other floor, which no sequence may mind.</summary>
        public void StepAway()
        {
            var floor = play.Floor;
            play.SaveNow();
            play.JumpToFloor(1 - floor);
            play.JumpToFloor(floor);
        }
    }
}
