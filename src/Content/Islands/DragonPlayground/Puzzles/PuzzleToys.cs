/*
 * Builds the toys of the riddle cliff and gives the other puzzles their sheet of pictures. The
 * methods return a new toy at every call, so PuzzlesWing can pass Mushroom itself to a plant as
 * the source of its fruit. Mushroom is put together in a fixed order: food and mouth first, then
 * the component that refers to them, and last the touch bodies.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>What can be carried away from the riddle cliff.</summary>
[ToyBox]
internal static class PuzzleToys
{
    public const string KeyRing = "Ring";

    public static ArtSheet Sheet => PlaygroundIsland.Sheet("Puzzles/Toys");

    public static Toy RiddleKey() =>
        new Toy(Sheet["RiddleKey"])
            .Sounds(PickSounds.Metal, DropSounds.Metal)
            .Pocketable()
            .With(it => it.Root.Then(KeyRing));

    public static Toy Mushroom()
    {
        var toy = new Toy(Sheet["Mushroom"])
            .Sounds(PickSounds.Toy, DropSounds.Toy)
            .Calls(Voice.Critter, Voice.Critter.Giggle(4));

        // Dragons like this kind of food and mushrooms don't, so a fresh mushroom never swallows the one just plucked.
        toy.Edible<Toy, MashroomFoodParameters>(Hues.Cream, FoodType.Kiausinis);
        // Edible has just added these parameters, so they can be fetched only after it.
        var food = toy.Get<FoodParameters>();
        food.m_CanBeBaked = food.m_CanBeBoiled = false;

        var mouth = toy["Size"]
            .AddMouth("MushroomEater", new(0, 0.25f, -0.02f), RovidavMashroom.RootedMouth, drinks: false)
            .Node;
        mouth.Add<RovidavMashroomEatResolve>();
        toy.Add<NoParametersObjectDragger>();
        toy.Add(() => new AchievementMarker { m_Root = toy["Cheer"] });
        // The growth is a scrubbed clip with linear easing, so equal progress gives equal growth:
        // halfway, "Size" stands at 1.25, between 0.9 and 1.6. Single demands exactly one static
        // body below the mouth and throws otherwise.
        toy.Add(() =>
            new RovidavMashroom
            {
                m_Sprouts = [.. toy["Sprouts"].Children],
                m_Mustashes = [.. toy["Whiskers"].Children],
                m_ColorificationSprites = [toy["Cap"].Get<SpriteView>()!],
                m_Colors = [Hues.Red, Hues.Violet, Hues.Teal, Hues.Orange, Hues.Pink, Hues.Blue],
                m_Animation = toy.Scrubbed(new MotionClip("Grow", 1).Scale("Size", 0.9, 1.6).Eased(Ease.Linear)),
                m_MouthCollider = mouth
                    .GetAllBelow<PhysicsSingleCircle>()
                    .Single(body => body.m_BodyType == PhysicsBodyType.StaticInteraction),
            }
        );
        // The mouth's dynamic body goes, node and all; the static one, held in m_MouthCollider,
        // has to live on another node to survive this.
        mouth
            .GetAllBelow<PhysicsSingleCircle>()
            .Single(body => body.m_BodyType == PhysicsBodyType.DynamicInteraction)
            .Node.DestroyNow();

        // The body of the cap grows with the mushroom.
        toy.Touchable();
        Bodies.Capsule(toy["Size"], new(-0.3f, 0.95f), new(0.3f, 0.95f), 0.4f, PhysicsBodyType.Click, toy);
        return toy.OnPalm();
    }
}
