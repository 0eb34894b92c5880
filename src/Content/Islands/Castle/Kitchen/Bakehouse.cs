/*
 * Furnishes the bakery by placing props at named markers of the wing. Furnish is the way in: it
 * sets out the oven, its fire, the piles and the heaps, and leaves the two working machines to
 * AddOven and AddPress. AddOven turns Recipes into the oven's table of inputs and outputs and
 * animates it with the states from OvenGraph. The clips call Kepykla's methods by name at set
 * moments, so the timing of a bake is decided in Baking. Key and event times within a clip are
 * fractions of its length, not seconds.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The bakery: the oven, the sandwich counter, the juice press and the larder.</summary>
internal static class Bakehouse
{
    /// <summary>
    /// Vertical scale of the drawn-in tongue, where 1 is its full length. The waiting clip holds
    /// this value and the giggle starts and ends on it, so the tongue does not jump when one gives
    /// way to the other.
    /// </summary>
    private const double TongueIn = 0.25;

    /// <summary>The oven never picks the last of several results, so that one is a spare.</summary>
    private static (Func<Toy> Raw, Func<Toy>[] Baked)[] Recipes =>
        [
            (Food.Dough, [Food.Bread, Food.Pretzel, Food.Cookie, Food.Cupcake, Food.Bread]),
            (Food.Wheat, [Food.Bread]),
            (Food.Oats, [Food.Cookie]),
            (Food.Apple, [Food.Pie]),
            (Food.Pear, [Food.Pie]),
            (Food.Pumpkin, [Food.Pie]),
            (Food.Cherries, [Food.Cupcake]),
            (Food.Strawberry, [Food.Cupcake]),
            (Food.Tomato, [Food.Pizza]),
            (Food.Cheese, [Food.Pizza]),
            (Food.Corn, [Larder.Popcorn]),
            (Food.Potato, [Larder.BakedPotato]),
            (Food.Egg, [Larder.FriedEgg]),
            (Food.Herring, [Larder.GrilledFish]),
            (Food.Salmon, [Larder.GrilledFish]),
            (Larder.RawChicken, [Larder.RoastChicken]),
            (Larder.BreadSlice, [Larder.ToastSlice]),
        ];

    /// <summary>
    /// The fruit heap offers this list and Juicy begins with it, so a fruit added here is also
    /// accepted by the press.
    /// </summary>
    private static Func<Toy>[] Fruit =>
        [Food.Pear, Food.Grapes, Food.Apple, Food.Strawberry, Food.Orange, Food.Plum, Food.Cherries];

    /// <summary>
    /// What the press accepts, which is wider than what the bakery's heap gives. Tomato and carrot,
    /// for one, come from the kitchen's vegetable heap.
    /// </summary>
    private static Func<Toy>[] Juicy =>
        [
            .. Fruit,
            Food.Peach,
            Food.Lemon,
            Food.Watermelon,
            Food.Banana,
            Food.Pineapple,
            Food.Blueberries,
            Food.Tomato,
            Food.Carrot,
        ];

    public static void Furnish(Floor wing)
    {
        AddOven(wing.Fit("BakeryOven", at: "OvenSpot"));
        // The fire is a prop of its own beside the oven. No reference passes between the two here,
        // unlike the soup pot, which is handed to its fire.
        var hearth = wing.Fit("OvenFire", at: "OvenFireSpot");
        hearth.AddFire<Krosnis>(size: 0.72f);
        hearth.Body(PhysicsBodyType.Click).LetsScroll();
        wing.Fit("LogPile", at: "KindlingSpot").Gives(Cookware.FireLog).Settles();
        wing.Fit("DoughTub", at: "DoughSpot").Gives(Food.Dough).Settles();

        // These piles are drawn on the Larder sheet, so they go through Prop. Fit looks names up
        // on the Fittings sheet only.
        wing.Prop(Larder.Sheet["SlicedLoaf"], at: "LoafSpot").Gives(Larder.BreadSlice).Settles();
        wing.Prop(Larder.Sheet["CheesePile"], at: "CheeseSpot").Gives(Larder.CheeseSlice).Settles();
        wing.Prop(Larder.Sheet["TomatoPile"], at: "TomatoSpot").Gives(Larder.TomatoSlice).Settles();
        wing.Prop(Larder.Sheet["LettucePile"], at: "LettuceSpot").Gives(Larder.LettuceLeaf).Settles();
        wing.Prop(Larder.Sheet["HamPile"], at: "HamSpot").Gives(Larder.HamSlice).Settles();

        AddPress(wing);
        // Heap deals the list out to its sample places in order, starting again when the list runs
        // out, so the order decides which fruits lie on show. The basket itself is given the whole
        // list.
        wing.Heap("FruitSpot", Fruit);
        wing.Heap("LarderSpot", Larder.RawChicken, Food.Herring, Food.Cheese, Food.Sausage, Food.Egg);
        wing.Put(People.Milkmaid, at: "HelperSpot");
    }

    private static void AddOven(Prop oven)
    {
        oven.Touchable().Body(PhysicsBodyType.DynamicInteraction, "Reach");
        // Each recipe row becomes one ChangableObject: the raw food is stored by its toy name and
        // the results as templates. The dough row, for example, gives one input name and five
        // outputs.
        oven.AddHolder(
            () =>
                new Kepykla
                {
                    m_SnapTransformName = BottomSnapperHolder.BottomMark,
                    m_Animator = oven.Add(() => new KepyklaAnimator { m_Animator = oven.Root.Follows(OvenGraph()) }),
                    m_ObjectCreator = oven["Blaze"].Add<KepyklaIC>(),
                    m_FireParticles = oven["Blaze"].Flames().Stream(22, 1.7).Within(0.6, 0.1).Waiting(),
                    m_SmokeParticles = [Puffs(oven["LeftPuff"], 120), Puffs(oven["RightPuff"], 60)],
                    m_Changables = Array.ConvertAll(
                        Recipes,
                        row => new ChangableObject
                        {
                            m_Input = Toys.NameOf(row.Raw),
                            m_Outputs = [.. row.Baked.Select(Toys.Template)],
                        }
                    ),
                },
            Cookware.ForFood()
        );

        // The headings passed in, 120 and 60, lie equally far from 90, so the two ears puff to
        // mirrored sides.
        static ParticleEmitter Puffs(Node ear, float heading) =>
            ear.Steam().Stream(16, 0.9).Within(0.05).Towards(heading, (1.6, 2.6), 24).Slowing(1.5).Waiting();
    }

    private static StateGraph OvenGraph()
    {
        // The tongue may be called in while the oven giggles, so this state wakes the bodies too.
        var waiting = Blinking(KepyklaAnimator.TongueIn)
            .ScaleY("Tongue", TongueIn)
            .Event(0.02, nameof(Kepykla.Anim_EndClick));
        // No scale is set on the tongue here, so it is out at full length, which is also where
        // Baking starts and ends it.
        var offering = Blinking(KepyklaAnimator.TongueOut).Sway("Tongue", 3).MoveY("Brows", 0.08);
        // The second event falls at 0.95 of 0.9 seconds, about 0.86 seconds in, just before the
        // link back to the waiting state is taken.
        var giggle = new MotionClip(KepyklaAnimator.Click, 0.9f)
            .ScaleY("Tongue", TongueIn, 1.1, 0.8, 1.1, TongueIn)
            .ScaleY("Eyes", 1, 0.15, 0.15, 1)
            .Squash("Dome", 1, 0.94, 1.04, 0.98, 1)
            .Event(0.01, nameof(Kepykla.Anim_ReleaseSmokeMinor))
            .Event(0.95, nameof(Kepykla.Anim_EndClick));
        var graph = new StateGraph();
        // Every clip becomes a state that can be entered from any other by a trigger bearing the
        // clip's own name. The names therefore have to stay the KepyklaAnimator constants.
        foreach (var clip in new[] { waiting, offering, giggle, Baking() })
        {
            graph.State(clip).LinkAny(clip.Name, When.Trigger(clip.Name));
        }
        // Only the giggle and the bake run out by themselves. The giggle falls back to waiting
        // with the tongue in, while the bake goes on to offering with the tongue out. The other
        // two loop until a trigger comes.
        return graph
            .Link(giggle.Name, waiting.Name, When.Finished)
            .Link(KepyklaAnimator.Bake, offering.Name, When.Finished);
    }

    /// <summary>
    /// The eyes stay open until 0.92 of the four seconds (3.68 s), are nearly shut at 0.96 (3.84 s)
    /// and are open again at the end, so the loop joins smoothly.
    /// </summary>
    private static MotionClip Blinking(string name) =>
        new MotionClip(name, 4).Looping().ScaleY("Eyes", 1, (0.92, 1), (0.96, 0.1), 1);

    /// <summary>
    /// The tongue and the food's spot move on the same keys, so the food rides in and out with it.
    /// The door is fully shut from 0.21 to 0.8, about 0.92 to 3.52 seconds. Anim_ObjectSwap at 0.55
    /// (2.42 s) must stay inside that stretch, or the food would be seen changing. Anim_BakeEnded
    /// at 0.97 comes after the tongue is fully out again at 0.95.
    /// </summary>
    private static MotionClip Baking() =>
        new MotionClip(KepyklaAnimator.Bake, 4.4f)
            .ScaleY("Tongue", 1, (0.08, 1), (0.18, TongueIn), (0.85, TongueIn), (0.95, 1), 1)
            .MoveY("Spot", 0, (0.08, 0), (0.18, 0.42), (0.85, 0.42), (0.95, 0), 0)
            .Scale("Spot", 1, (0.08, 1), (0.18, 0.6), (0.85, 0.6), (0.95, 1), 1)
            .Show("Door", from: 0.17, to: 0.85)
            .ScaleY("Door", 0, (0.17, 0), (0.21, 1), (0.8, 1), (0.85, 0), 0)
            .ScaleY("Eyes", 1, (0.2, 1), (0.24, 0.15), (0.6, 0.15), (0.65, 1.25), (0.8, 1.25), 1)
            .Squash(
                "Dome",
                1,
                (0.2, 1),
                (0.28, 0.95),
                (0.36, 1.03),
                (0.44, 0.94),
                (0.52, 1.04),
                (0.6, 0.92),
                (0.66, 1.08),
                (0.8, 1),
                1
            )
            .Event(0.22, nameof(Kepykla.Anim_ReleaseSmoke))
            .Event(0.55, nameof(Kepykla.Anim_ObjectSwap))
            .Event(0.62, nameof(Kepykla.Anim_ReleaseSmokeMinor))
            .Event(0.82, nameof(Kepykla.Anim_PlaySoundEffect))
            .Event(0.97, nameof(Kepykla.Anim_BakeEnded));

    private static void AddPress(Floor wing)
    {
        var press = wing.Fit("JuicePress", at: "PressSpot").Touchable();
        press["Sample"].Shows(Food.Orange);
        // The ram is down 0.42 after half a second, presses on to 0.52 at 1.875 seconds and then
        // rises. The squeezed fruit ends at 0.2 of its height and is not restored by this clip.
        var squeeze = new MotionClip("Press", 2.5f)
            .MoveY("Ram", 0, (0.2, -0.42), (0.75, -0.52), 0)
            .ScaleX("Crank", 1, 0.2, 1, 0.2, 1, 0.2, 1, 0.2, 1)
            .ScaleY("Squeezed", 1, (0.2, 0.5), (0.75, 0.2), 0.2);
        // Fruit is matched by toy name, taken from the same factories that make the toys.
        // AddCupStand puts a glass on the stand and returns the holder that the press keeps in
        // m_Holder.
        press.AddHolder(
            () =>
                new Sulciaspaude
                {
                    m_Color = Drinks.OrangeJuice,
                    m_Contents = press["FirstFruit"],
                    m_Particle = press["Juice"].Pour().Living(0.3).Off(),
                    m_Splash = press["Squirt"].Splash(Drinks.OrangeJuice).Waiting(),
                    m_Animation = press.Root.CanPlay(squeeze),
                    m_Holder = press.AddCupStand<SnapperHolder>(wing, Vessels.Glass),
                },
            new() { m_SnapNames = [.. Juicy.Select(Toys.NameOf)] },
            [press.Root["Spot"]]
        );
        press.Jolts(PickSounds.Wood);
    }
}
