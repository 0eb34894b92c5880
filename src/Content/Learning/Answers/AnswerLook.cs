using Brindle.Tween.Utility;
using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Learning;

/// <summary>The parts of all answer panels: cards, boards, the friends who hold them, and sparks.</summary>
internal static class AnswerLook
{
    private const float CardRim = 30;

    private static readonly Tone[] Tones = [Tone.Orange, Tone.Teal, Tone.Violet, Tone.Green, Tone.Red];
    private static readonly string[] Friends = ["bear", "rabbit", "frog", "pig"];

    /// <summary>The colour of the n-th card of a row.</summary>
    public static Tone ToneOf(int place) => Tones[place % Tones.Length];

    public static Sprite Picture(string part) => Art.Sheet("Learning/Answers/Cards")[part].Sprite;

    public static Sprite Card(Tone tone) => Picture("card-" + tone.ToString().ToLowerInvariant());

    public static Sprite Balloon(Tone tone) => Picture("balloon-" + tone.ToString().ToLowerInvariant());

    extension(Entity? parent)
    {
        /// <summary>A cream face in a coloured frame, on which numbers and pictures can both be read.</summary>
        public UiImage AddAnswerCard(string name, Tone tone, float width, float height) =>
            parent.AddImage(name, Card(tone), width, height);

        /// <summary>A wooden frame for what is only looked at. Nothing on it could be taken for a thing to count.</summary>
        public UiImage AddBoard(string name, float width, float height)
        {
            var board = parent.AddAnswerCard(name, Tone.Wood, width, height);
            board.AddImage("Butterfly", Picture("butterfly"), 130, 130).Anchored(Alignment.TopLeft, 22, -20).Turned(24);
            board
                .AddImage("Ladybird", Picture("ladybird"), 84, 84)
                .Anchored(Alignment.BottomRight, -26, 36)
                .Turned(-40);
            return board.Untouchable();
        }

        /// <summary>A label that covers a card's face. It shrinks before it breaks a line.</summary>
        public UiLabel AddCardText(float fontSize, string name = "Text", float margin = CardRim) =>
            parent
                .AddCaption("", fontSize, name: name)
                .Stretched(margin + 6, margin + 16, margin + 6, margin)
                .Set(label => label.Wraps = false);
    }

    extension(Entity card)
    {
        /// <summary>An animal that looks over the card's top edge and holds it. It needs 130 to 210 units of room.</summary>
        public Node AddFriend(int place, float size = 1)
        {
            var name = Friends[place % Friends.Length];
            var friend = card.AddBox("Friend").Anchored(Alignment.Top, 0, -2).Node;
            friend.LocalScale = Vec3.One * size;
            var window = friend.AddBox("Window", 300, 260).At(0, 130).Node.Add<UiClip>();
            window.AddImage("Head", Picture(name + "/Head")).At(0, -34).Pivoted(Alignment.Bottom);
            friend.AddImage("Paws", Picture(name + "/Paws")).At(0, -4);
            friend.Untouchable().Plays(new MotionClip("Peek", 2.6f + 0.35f * place).Looping().Sway("Head", 4));
            return friend;
        }

        /// <summary>An animal that leans out from behind the card: on the left in even places, else on the right.</summary>
        public void AddSideFriend(int place, float size)
        {
            var (edge, side) = place % 2 == 0 ? (Alignment.Left, 1) : (Alignment.Right, -1);
            card.AddFriend(place, size).Anchored(edge, 3 * side, 4).Turned(90 * side);
        }

        /// <summary>A hidden burst of stars and confetti, which plays whenever it is shown.</summary>
        public Node AddRightSpark(float size = 1, string name = TweenButton.SparkName)
        {
            var spot = card.AddEffectSpot(name, 0, 0, size).Hidden();
            spot.Flash(Bits.Ring, 5, Hues.Gold).Carried();
            spot.Then("Stars").Stars(22, 2.8, Hues.Gold, Hues.Orange, Hues.Lemon).Sized((0.45, 0.85)).Carried();
            spot.Then("Confetti").Confetti(26, Hues.Party).Sized((0.28, 0.45)).Carried();
            return spot;
        }

        /// <summary>A hidden ring of twinkling stars round a card of that size, for as long as it is shown.</summary>
        public Node AddHintSpark(float width, float height, string name = TweenButton.HintSparkName)
        {
            var spot = card.AddEffectSpot(name, 0, 0).Hidden();
            spot.Emits(Bits.Star, Bits.Sparkle)
                .Stream((width + height) / 26)
                .Full()
                .OnRing(width / 185, height / width)
                .Upwards((0.05, 0.3))
                .Living((0.8, 1.2))
                .Sized((0.45, 0.85))
                .Spinning(60)
                .Twinkling()
                .Coloured(Hues.Gold, Hues.Orange, Hues.Gold)
                .Carried();
            return spot;
        }
    }
}
