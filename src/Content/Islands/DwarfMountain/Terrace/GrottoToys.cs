/*
 * Builds the toys for eating, drinking and dancing in the grottoes, each from a picture in the
 * terrace's toy sheet. What a vessel will hold is set by lists of tags and names, and the names
 * are taken from the toys' factory methods, so renaming a factory keeps both sides in step. The
 * fan's clip is put together leaf by leaf before it is handed to the component that plays it.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>What is eaten from, drunk from and danced with in the grottoes.</summary>
[ToyBox]
internal static class GrottoToys
{
    private static ArtSheet Sheet => TerraceWing.ToySheet;

    public static Toy IceCream()
    {
        var toy = new Toy(Sheet["IceCream"]).Sounds(PickSounds.Ice, DropSounds.Gel).Dish("#fff6dc");
        // The food parameters are looked up on the toy, so Dish has to come before this component
        // in the chain above.
        toy.Add(() =>
            new IceCreamShape
            {
                m_BottomRenderer = toy["Bottom"].Get<SpriteView>()!,
                m_TopRenderer = toy["Top"].Get<SpriteView>()!,
                m_BottomsSprite = Pictures(toy.Art["Bottom"], "IceCreamBottoms"),
                m_ToppingsSprites = Pictures(toy.Art["Top"], "IceCreamToppings"),
                m_ColorsByTopping = [Hues.Cream, Hues.Pink, Hues.Soil, Hues.Teal, Hues.Violet],
                m_FoodParametersScript = toy.Get<FoodParameters>(),
                m_TopAnimation = toy.TwoWay(new MotionClip("Pour", 0.8f).Scale("Top", 0, (0.8, 1.08), 1)),
            }
        );
        return toy;

        // The sprite already on the part comes first, at index 0, followed by the group's children
        // in sheet order. A group of four children thus gives five sprites, the number of entries
        // in m_ColorsByTopping.
        static List<Sprite> Pictures(ArtPart first, string others) =>
            [first.Sprite, .. Sheet[others].Children.Select(part => part.Sprite)];
    }

    /// <summary>A bowl that takes fruit, which is drunk with the punch.</summary>
    public static Toy PunchBowl()
    {
        var bowl = new Toy(Sheet["PunchBowl"]).Sounds(PickSounds.Glass, DropSounds.Glass).Snaps();
        // The spots where the fruit sits are listed as transforms for the liquid check to pass
        // over.
        bowl.AddVessel<LiquidContainer_Transparent>(capacity: 1.5f).m_ByPassCheckTransforms = [.. bowl.All("Spot")];
        // Anything with the food tag is accepted, and the funnel is let in by name besides.
        bowl.AddHolder<BottomSnapperHolder>(
            data: new() { m_SnapTags = [FoodParameters.Tag], m_SnapNames = [Toys.NameOf(Cookware.Funnel)] }
        );
        return bowl.SnapsWith(CastleSounds.WaterSplash).FullOf(Drinks.Lemonade).InBothArms();
    }

    /// <summary>A straw stays in the glass for good; a flower can be taken out again.</summary>
    public static Toy SodaGlass() =>
        new Toy(Sheet["SodaGlass"])
            .Sounds(PickSounds.Glass, DropSounds.Glass)
            .Snaps()
            .FitsTray()
            .Pours(capacity: 1)
            .With(glass =>
                glass.AddHolder(
                    () => new StiklinesSnapperHolder { m_NamesOfNonUnssnapping = [Toys.NameOf(CurlyStraw)] },
                    new() { m_SnapNames = [Toys.NameOf(CurlyStraw), .. GardenersToys.Flowers.Select(Toys.NameOf)] }
                )
            )
            .OnPalm();

    public static Toy CurlyStraw() =>
        new Toy(Sheet["CurlyStraw"])
            .Sounds(PickSounds.Plastic, DropSounds.Plastic)
            .Recycles(TrashType.Plastic)
            .Snaps()
            .LiesDown();

    public static Toy DuckPotty() =>
        new Toy(Sheet["DuckPotty"])
            .Sounds(PickSounds.Plastic, DropSounds.Plastic)
            .With(it =>
                it.AddSeat(CharacterAnimations.Chair, () => new BabyToiletSnapperHolder { m_AcceptGinats = false })
            )
            .Snaps();

    /// <summary>A fan that spreads in a dancer's hand.</summary>
    public static Toy DancingFan()
    {
        var fan = new Toy(Sheet["DancingFan"]).Sounds(PickSounds.Book, DropSounds.Wood).FitsTray();
        var spread = new MotionClip("Spread", 0.4f);
        // Angles are counted from the third leaf, which stays at 0. Leaf 0 turns from 10 to 40
        // degrees and leaf 4 from -10 to -40, so a fan of five leaves opens evenly to both sides.
        foreach (var (index, leaf) in fan.All("Leaf").Index())
        {
            // The result of Turn is dropped, so this relies on the clip being changed in place.
            // The tracks go by leaf name, so the names must differ.
            spread.Turn(leaf.Name, 5 * (2 - index), 20 * (2 - index));
        }
        // The clip is handed over only after the loop, when it has a track for every leaf.
        return fan.InHand(
                () =>
                    new AnimOnArmsUpMount
                    {
                        m_Anim = fan.TwoWay(spread),
                        m_AnimSound = CastleSounds.MagicDust,
                        m_AnimParticles = fan["Glitter"].Stars(10, 0.7, Hues.Party).Waiting(),
                    },
                lean: 30
            )
            .LiesDown(-70);
    }
}
