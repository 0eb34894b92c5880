using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Puzzles;

/// <summary>The steps that the tests of the riddle cliff and the toy shop share.</summary>
internal static class PuzzlePlay
{
    public static Playtest Start(int floor = 0) => Playtest.OnIsland(Worlds.DragonPlayground, floor);

    extension(Playtest play)
    {
        public EnigmaButton Key(string name) => play.Find(name).Get<EnigmaButton>()!;

        /// <summary>Presses a key, and waits until its attraction has answered in full.</summary>
        public void Switch(string key)
        {
            play.Tap(key);
            play.Run(1.6f);
        }

        public void LeaveFloorAndReturn()
        {
            var floor = play.Floor;
            play.JumpToFloor(1 - floor);
            play.Run(0.1f);
            play.JumpToFloor(floor);
        }

        public Node? In(string holder) => play.Find(holder).Get<SnapperHolder>()!.GetAnySnappedSnapper()?.Node;

        /// <summary>Whether a finger on a part would reach it, and not only what it hides behind.</summary>
        public bool Answers(string part, string of) =>
            InputProcess
                .TouchableAt(play.Find(part).Position.XY)
                .Exists(body => body.GetRoot().IsWithin(play.Find(of)));
    }
}
