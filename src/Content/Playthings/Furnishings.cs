using System.Runtime.CompilerServices;

namespace Marrowvale.Content.Playthings;

/// <summary>Ready-made props for any floor: places to put things, and places that things come from.</summary>
internal static class Furnishings
{
    extension(Floor floor)
    {
        /// <summary>A wall shelf that keeps its things in a centred row. The marker is the middle of its top.</summary>
        public Prop RowShelf(string at) =>
            floor.Furnish(at).LinesUp(most: 4).SnapsWith(DropSounds.Wood).Jolts(PickSounds.Wood);

        /// <summary>Three wall pegs for things with a loop.</summary>
        public Prop Pegs(string at) => floor.Furnish(at).Hooks(Household.Loop).Jolts(PickSounds.Wood);

        /// <summary>A crate for any amount of food, one piece behind the other.</summary>
        public Prop Crate(string at) => floor.Furnish(at).Stacks(shown: 3, FoodParameters.Tag).Jolts(PickSounds.Wood);

        public Prop ToyChest(string at) =>
            floor.Furnish(at).Gathers(shown: 6, width: 1.9f, widest: 1.7f).Jolts(PickSounds.Toy);

        public Prop Bin(string at) => floor.Furnish(at).Bins().Jolts(PickSounds.Metal);

        /// <summary>A tub in which toys float, and one character can bathe among them.</summary>
        public Prop Tub(string at) =>
            floor.Furnish(at).Floats(widest: 1.3f).Bathes("Bath").Jolts(CastleSounds.WaterSplash);

        public Prop Tap(string at) =>
            floor
                .Furnish(at)
                .Runs(Drinks.Water)
                .Toggles(
                    new MotionClip("Turn", 0.4f).ScaleX("Handle", 1, 0.3, 1, 0.3, 0.8),
                    CastleSounds.Floor3.HandleSqueakOpen,
                    CastleSounds.Floor3.HandleSqueakClose
                )
                .With(it => it["Spray"].Spatter().Coloured(Hues.Ice));

        /// <summary>Fills any cup that is held under its spigot with grape juice.</summary>
        public Prop Keg(string at) => floor.Furnish(at).NeverRunsDry(Drinks.GrapeJuice).Jolts(PickSounds.Wood);

        /// <summary>A tree whose fruit can be picked or shaken down, and grows again.</summary>
        public Prop FruitTree(string at, params Func<Toy>[] fruit)
        {
            var tree = floor.Furnish(at).Touchable().Grows("Fruit", fruit).DropsOnTouch().SoundsOnTouch(PickSounds.Hay);
            var rustle = tree.Root.CanPlay(new MotionClip("Rustle", 0.7f).Wobble("Crown", 2.5));
            tree.Add(() => new ShiverOnTouch { Shiver = rustle });
            return tree.LetsScroll();
        }

        public Prop Haystack(string at) => floor.Furnish(at).Gives(Food.Hay).Settles();

        public Prop PotatoSack(string at) => floor.Furnish(at).Gives(Food.Potato);

        public Prop CookieJar(string at) => floor.Furnish(at).Gives(Food.Cookie);

        public Prop BlockPile(string at) =>
            floor.Furnish(at).Gives(Nursery.StarBlock, Nursery.HeartBlock, Nursery.MoonBlock);

        /// <summary>The prop whose picture is named like the calling method.</summary>
        private Prop Furnish(string at, [CallerMemberName] string name = "") =>
            floor.Prop(Art.Sheet("Playthings/Furnishings")[name], at);
    }
}
