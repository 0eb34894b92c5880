/*
 * Adds the ball game's gestures and readings to Playtest, so that tests can speak of throws, goals
 * and saves. Start and WaitForBall bring the ball to a known place, Throw sends it off from there,
 * and ScoreOnTheRight, Win and ShootUntilHeLeaps are built on these. The readings look the nodes
 * up at each use, so they stay valid across reloads.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Pitch;

/// <summary>The gestures of the ball game.</summary>
internal static class PitchPlay
{
    /// <summary>Looks at the middle of the pitch, over which the ball hovers.</summary>
    public static Playtest Start(int seed = 1)
    {
        var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 0, seed: seed);
        play.WaitForBall();
        return play;
    }

    extension(Playtest play)
    {
        public Node Ball => play.Find("WingedBall");

        public Vec2 Home => play.Find("BallStart").Position.XY;

        public RovidavBallNumberTable Board => play.Find("Scoreboard").Get<RovidavBallNumberTable>()!;

        public (int Left, int Right) Score => (play.Board.m_ResultLeft, play.Board.m_ResultRight);

        public Node? CupOnShow => play.Board.m_Creator.m_Object;

        // The index in the array is the digit itself; -1 means that no card is showing.
        public int DigitShownRight => Array.FindIndex(play.Board.m_RightNumbers, digit => digit.IsActiveSelf);

        // AutoFly also holds on the way home, so the distance is checked too. The last second lets
        // the ball settle before it is touched.
        public void WaitForBall()
        {
            play.LookAt(play.Home.X);
            play.RunUntil(
                () => play.Ball.State == "AutoFly" && Vec2.Distance(play.Ball.Position.XY, play.Home) < 0.2f,
                20
            );
            play.Run(1);
        }

        /// <summary>Lets the ball go in mid-stroke, at so many units a second.</summary>
        public void Throw(float x, float y)
        {
            // Speed is distance over stroke time: (18, 2) moves the finger 1.8 right and 0.2 up in
            // 0.1 seconds.
            const float Stroke = 0.1f;
            var from = play.Ball.Position.XY;
            play.FingerDown(play.OnScreen(from));
            play.Step(2);
            play.FingerMove(play.OnScreen(from + new Vec2(x, y) * Stroke), Stroke);
            play.FingerUp();
        }

        // Returns as soon as the score rises, which is before the card has turned.
        public void ScoreOnTheRight()
        {
            var before = play.Score.Right;
            play.Throw(18, 2);
            play.RunUntil(() => play.Score.Right > before, 3);
        }

        public void Win()
        {
            // Puts the limit one above the present score, so the next goal wins: at 0 it becomes
            // 1.
            play.Board.m_Maximum = play.Score.Right + 1;
            play.ScoreOnTheRight();
        }

        /// <summary>Throws at a keeper's goal until that one leaps.</summary>
        public void ShootUntilHeLeaps(Node keeper)
        {
            // Shots that go in must not end the game before the keeper leaps; at most six are
            // tried.
            play.Board.m_Maximum = 9;
            for (var i = 0; i < 6 && keeper.State != "BallCatching"; i++)
            {
                play.WaitForBall();
                // The sign of the keeper's offset from Home picks the side: +18 for the right
                // goal, -18 for the left.
                play.Throw(18 * MathF.Sign(keeper.Position.X - play.Home.X), 2);
                play.RunUntil(() => keeper.State == "BallCatching" || play.Ball.State != "PostDrag", 5);
            }

            Assert.Equal("BallCatching", keeper.State);
        }

        public void GoUpAndBack()
        {
            play.JumpToFloor(1);
            play.Run(0.3f);
            play.JumpToFloor(0);
        }
    }
}
