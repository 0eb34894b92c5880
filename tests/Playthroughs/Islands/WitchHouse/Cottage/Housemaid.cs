namespace Marrowvale.Playthroughs.Islands.WitchHouse.Cottage;

/// <summary>Ways about the witch's house.</summary>
internal static class Housemaid
{
    private const int Upstairs = 1;

    public static Playtest Arrive() => Playtest.OnIsland(Worlds.WitchHouse, Upstairs);

    extension(Playtest play)
    {
        /// <summary>Free floor in front of a thing, or so far to its right.</summary>
        public Vec2 FloorBy(string thing, float right = 0) =>
            new(play.Find(thing).Position.X + right, Floor.Spacing - 3.9f);

        /// <summary>A point so far from a thing's origin.</summary>
        public Vec2 Near(string thing, float x, float y) => play.Find(thing).Position.XY + new Vec2(x, y);

        /// <summary>The name of the one of its kind that is in or on another thing.</summary>
        public string In(string place, string kind) =>
            play.FindAll(kind).First(node => node.IsWithin(play.Find(place))).Name;

        public ExpressionType FaceOf(string who) => play.Find(who).GetBelow<CharacterEmotions>()!.GetLastAnimation();

        /// <summary>A save and a change of floor, which no sequence may mind.</summary>
        public void Interrupt()
        {
            play.SaveNow();
            play.JumpToFloor(0);
            play.JumpToFloor(Upstairs);
        }
    }
}
