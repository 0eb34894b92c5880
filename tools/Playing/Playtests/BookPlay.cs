using Marrowvale.Content.Features;
using Marrowvale.Game.Features;

namespace Marrowvale.Playing;

/// <summary>Works the sticker book through real touches.</summary>
internal static class BookPlay
{
    public static StickerBook Book => StickerBook.Instance;

    /// <summary>A part of the book, a slot or a sticker, by name.</summary>
    public static Node InBook(string name) => Book.Node.Subtree().First(node => node.IsNamed(name));

    public static Vec2 BookPoint(string name) => Book.GetBookCamera().WorldToScreen(InBook(name).Position).XY;

    extension(Playtest play)
    {
        /// <summary>Makes the thing that earns a sticker, as a pile would.</summary>
        public void Earn(Prize prize) =>
            ObjectInstanceCreator
                .StaticCreateObject(Toys.Template($"{prize}"), play.ViewCentre, Quat.Identity, 1)
                .Get<BehaviourModelBase>()!
                .CreatePlacementModel(PlacementStates.PostDrag);

        public void OpenBook()
        {
            play.RunUntil(() => play.CanTouch("StickerButton"));
            play.Tap("StickerButton");
            play.Run(2.2f);
        }

        public void TapInBook(string name)
        {
            // A playtest's own fingers aim at the island, not at the screen.
            ((TestWorld)play).Tap(BookPoint(name));
            play.Run(1.1f);
        }

        /// <summary>Carries a waiting sticker over the slot of the same or another one, without letting go.</summary>
        public void CarrySticker(Prize prize, Prize to)
        {
            var slot = BookPoint($"{to}Slot");
            ((TestWorld)play).FingerDown(BookPoint(prize.TemplateName()));
            play.FingerMove(slot, 0.3f);
            play.Run(0.2f);
        }

        public void Stick(Prize prize)
        {
            play.CarrySticker(prize, prize);
            play.FingerUp();
            play.Run(0.5f);
        }
    }
}
