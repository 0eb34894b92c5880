namespace Marrowvale.Playthroughs.Islands.Castle.Chambers;

/// <summary>Ways about the castle's bedroom and bathroom.</summary>
internal static class Chambermaid
{
    private const int TopFloor = 2;

    public static Playtest Arrive() => Playtest.OnIsland(Worlds.Oakhollow, TopFloor);

    /// <summary>A point of the top floor, with y measured from its middle.</summary>
    public static Vec2 At(float x, float y = -3.6f) => new(x, y + TopFloor * Floor.Spacing);

    extension(Playtest play)
    {
        /// <summary>A name for the one of its kind that is on this floor, since other floors may have their own.</summary>
        public string Here(string name) => play.FindAll(name).First(node => node.Position.Y > At(0, -6).Y).Name;

        public int Heard(string sound) => play.Sounds.Played.Count(name => name == sound);

        public ExpressionType FaceOf(string who) => play.Find(who).Get<CharacterEmotions>()!.GetLastAnimation();

        public void GoDownAndUp()
        {
            play.JumpToFloor(TopFloor - 1);
            play.JumpToFloor(TopFloor);
        }
    }
}
