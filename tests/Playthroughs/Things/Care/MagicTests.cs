/*
 * Turns people into animals and back with potions and checks what happens to the things they wear,
 * hold or sit on. GiveToDrink starts a spell that takes time and ends with one node replaced by
 * another, so tests wait until the old name counts zero and look the new one up, for example
 * "Cook" and then "Magic_Lion". PlacesOfWorn turns the worn things into comparable text that stays
 * valid across such a swap. Some tests call the conversion or the resolver directly to reach a
 * moment that fingers alone would hardly hit.
 */
using Marrowvale.Content.Horses;
using Marrowvale.Content.Magic;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Playthroughs.Things.Care;

public class MagicTests
{
    /// <summary>
    /// The order matters: each thing is paired by position with a trigger in the test that dresses
    /// the cook, so the sword goes to the left hand and the apple to the right.
    /// </summary>
    private static readonly string[] Worn =
    [
        "PartyHat",
        "RoundGlasses",
        "PearlNecklace",
        "AnkleBells",
        "ToySword",
        "Apple",
    ];

    [Fact]
    public void What_an_animal_carries_in_a_holder_falls_when_it_turns_back()
    {
        using var play = Minder.With(People.Cook, Potions.LionPotion, Potions.ReversePotion);
        play.GiveToDrink("Cook", "LionPotion");
        play.RunUntil(() => play.Count("Cook") == 0);
        play.Run(1);
        // The pouch is its own snap point, and FastSnap puts the apple there without a drag. The
        // apple thus hangs on the lion without being mounted like clothes.
        var pouch = new Node("Pouch", play.Find("Magic_Lion"));
        var apple = play.Put(Food.Apple, (3, -4.6f));
        pouch.Add(() => new SnapperHolder { m_SnapTransforms = [pouch] }).FastSnap(apple.Get<Snapper>()!);
        Assert.True(apple.IsInside("Magic_Lion"));

        play.GiveToDrink("Magic_Lion", "ReversePotion");
        play.RunUntil(() => play.Count("Magic_Lion") == 0);
        play.Run(1);

        // The apple must outlive the lion that carried it and lie on the ground instead of
        // vanishing with it.
        Assert.Equal(PlacementStates.IdleGround, play.Find("Apple").State);
    }

    [Fact]
    public void A_person_turns_into_two_animals_and_back_with_all_that_they_wore()
    {
        using var play = Minder.With(People.Cook, Potions.LionPotion, Potions.FrogPotion, Potions.ReversePotion);
        var cook = play.Find("Cook");
        play.Drag(play.Put(nameof(Outfit.GhostSheet), (9, -4.6f)), onto: cook);
        string[] places =
        [
            "HatTrigger",
            "FaceTrigger",
            "NeckTrigger",
            "LegTrigger",
            "LeftArm3 1/HandTrigger",
            "RightArm3 1/HandTrigger",
        ];
        // The moustache makes a seventh pair with the mouth trigger. It stays out of Worn because
        // it does not survive the change in place.
        foreach (var (thing, place) in Worn.Append("CurlyMoustache").Zip(places.Append("MouthTrigger")))
        {
            play.Drag(play.Put(thing, (9, -4.6f)), onto: $"Cook/{place}");
        }

        var before = PlacesOfWorn(play);
        // Each row gives who drinks, which potion, and who stands there afterwards; the result of
        // one row is the drinker of the next.
        foreach (
            var (who, potion, next) in ((string, string, string)[])
                [
                    ("Cook", "LionPotion", "Magic_Lion"),
                    ("Magic_Lion", "FrogPotion", "Magic_Frog"),
                    ("Magic_Frog", "ReversePotion", "Cook"),
                ]
        )
        {
            play.GiveToDrink(who, potion);
            play.RunUntil(() => play.Count(who) == 0);
            play.Run(1);
            // Compared once straight after the change and once after the reload, which tells a bad
            // conversion from a bad save.
            Assert.Equal(before, PlacesOfWorn(play));
            play.LeaveAndComeBack();
            Assert.Equal(before, PlacesOfWorn(play));
            Assert.All(Worn, thing => Assert.True(play.Find(thing).IsInside(next)));
            // The moustache falls at the first change and must still be lying there after the
            // later ones.
            Assert.Equal(PlacementStates.IdleGround, play.Find("CurlyMoustache").State);
        }

        // The ghost sheet is kept as an id in the clothes data, so it is read from there and not
        // looked for among the mounted things.
        var outfit = (CharacterClothesMicroSaveData)play.Find("Cook").Get<CharacterClothes>()!.m_ClothesData!;
        Assert.Equal((int)Outfit.GhostSheet, outfit.ClothesId);
    }

    [Fact]
    public void An_animal_without_clothes_keeps_its_face_and_eats_what_a_dwarf_would_not()
    {
        using var play = Minder.With(People.Dwarf, Food.Sausage, Potions.ReversePotion);
        var dwarf = play.Find("Dwarf");
        // The clothes component is removed first, so the conversion has to manage without any
        // clothes data.
        dwarf.Get<CharacterClothes>()!.DestroyNow();
        dwarf.Get<CharacterBase>()!.DoConvertToMagicAnimalIfPossible(new() { Type = (int)Beast.Ant });
        // The conversion was called without a potion, so the test itself removes the dwarf, who
        // would otherwise stand beside his ant.
        SceneObjectHelper.SafeDestroyObject(dwarf);
        play.LeaveAndComeBack();
        play.Drag("Sausage", onto: play.MouthOf("Magic_Ant"));
        play.Run(1);
        Assert.Equal(0, play.Count("Sausage"));
        play.GiveToDrink("Magic_Ant", "ReversePotion");
        play.RunUntil(() => play.Count("Dwarf") == 1);
    }

    [Fact]
    public void The_same_potion_again_changes_nothing_and_the_tray_breaks_a_spell()
    {
        using var play = Minder.With(People.Boy, Potions.AntPotion, Potions.ReversePotion);
        play.GiveToDrink("Boy", "AntPotion");
        play.RunUntil(() => play.Count("Boy") == 0);
        var ant = play.Find("Magic_Ant");
        var same = Toys.Template(Potions.AntPotion).Get<LiquidContainer>()!.GetLiquidParameters();
        // Null means that no new animal was made, as the ant already is what this potion gives.
        Assert.Null(ant.Get<CharacterBase>()!.DoConvertToMagicAnimalIfPossible((MagicLiquidParameters)same!));

        play.Run(1);
        play.OpenTray();
        // The spell is started by hand so that the ant goes into the tray while it is still
        // running.
        ant.Add<MagicDrinkResolver>().Resolve(new MagicLiquidParameters());
        play.PutInTray(ant);
        play.Run(3);
        play.LeaveAndComeBack();
        // Three seconds would have been enough for the spell; the ant is still an ant, and in the
        // tray.
        Assert.True(play.Find("Magic_Ant").Get<CharacterBase>()!.m_InGui);
    }

    [Fact]
    public void A_hat_can_be_taken_off_after_a_spell_over_the_open_tray()
    {
        using var play = Minder.With(People.Boy, Potions.AntPotion, Hats.PartyHat);
        play.Drag("PartyHat", onto: "Boy/HatTrigger");
        play.GiveToDrink("Boy", "AntPotion");
        play.OpenTray();
        play.Grab("Boy");
        // At 12 percent of the screen's height the finger is over the open tray, and it stays
        // there until the boy has changed.
        play.FingerMove(new(Screen.Center.X, Screen.Height * 0.12f), seconds: 0.3f);
        play.RunUntil(() => play.Count("Boy") == 0);
        // The finger is still down, so what it holds after the change is carried back to the
        // middle before being let go.
        play.FingerMove(Screen.Center, seconds: 0.3f);
        play.Lift();
        play.Run(1);

        Assert.True(play.CanTouch("PartyHat"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_spell_works_in_the_hand_and_in_the_saddle(bool inHand)
    {
        using var play = Minder.With(
            floor => floor.Put(Ponies.Horse, at: floor.Mark(12, -3)),
            People.Girl,
            Potions.SheepPotion
        );
        if (!inHand)
        {
            play.Drag("Girl", onto: "Horse/Saddle");
        }

        play.GiveToDrink("Girl", "SheepPotion");
        if (inHand)
        {
            // Picks the girl up after the drink and before the change, so that the spell ends
            // while she is held.
            play.Carry("Girl", to: (5, 1));
        }

        play.RunUntil(() => play.Count("Girl") == 0);
        play.Run(1.5f);
        Assert.Equal(PlacementStates.IdleGround, play.Find("Magic_Sheep").State);
        // The saddle must be free in both cases; a rider who changed in it may not leave it taken.
        Assert.False(play.Find("Horse").Get<Horse>()!.IsDecided<CharacterOnSedleType>());
        play.LeaveAndComeBack();
        Assert.Equal((0, 1), (play.Count("Girl"), play.Count("Magic_Sheep")));
    }

    [Fact]
    public void A_brew_follows_its_ingredients_into_the_flask_and_the_tap_undoes_it()
    {
        using var play = Minder.With(
            floor =>
            {
                floor.BrewingGlass(floor.Mark(12, -2.8f));
                floor.UndoTap(floor.Mark(9.5f, -2.8f));
            },
            People.Prince,
            Potions.PotionFlask
        );
        // Red goes in before blue and cat ears before mouse ears, so for coat and ears the later
        // ingredient has to win.
        foreach (
            var ingredient in (string[])
                [
                    "RedMagicBerry",
                    "BlueMagicBerry",
                    "FrogCharm",
                    "CatEarsOrb",
                    "MouseEarsOrb",
                    "FoxTailOrb",
                    "AntlersOrb",
                ]
        )
        {
            play.Drag(play.Put(ingredient, (7, -4.6f)), onto: "BrewingGlass/Spot6");
            play.Run(0.5f);
        }

        play.LeaveAndComeBack();
        // Taken out again after the reload and before the flask is filled, so the antlers must
        // leave no trace in the brew.
        play.Drag("AntlersOrb", onto: (7, -4.6f));
        // The berry is used up and the cat orb has given way, while the mouse orb is still there.
        Assert.Equal((0, 0, 1), (play.Count("BlueMagicBerry"), play.Count("CatEarsOrb"), play.Count("MouseEarsOrb")));
        play.Drag("PotionFlask", onto: "BrewingGlass/Pot/Reach");
        play.Run(3);
        play.GiveToDrink("Prince", "PotionFlask");
        play.RunUntil(() => play.Count("Prince") == 0);
        var spell = play.Find("Magic_Frog").Get<MagicAnimalCharacter>()!.GetData()!;
        // The coat is blue, the ears and the tail come from their orbs, and -1 stands for head and
        // wing, which got nothing.
        Assert.Equal(((int)Coat.Blue, 2, 0, -1, -1), (spell.Color, spell.Ear, spell.Tail, spell.Head, spell.Wing));

        // The tap turns the brew left in the flask into one that undoes the spell, so the same
        // flask serves for both directions.
        play.Drag("PotionFlask", onto: "UndoTap/Tray/Reach");
        play.Tap("UndoTap");
        play.Run(3);
        play.GiveToDrink("Magic_Frog", "PotionFlask");
        play.RunUntil(() => play.Count("Prince") == 1);
        // Each hint has to be settled once the player has done what it explains.
        Assert.DoesNotContain(
            [MagicGlassSH.HintKey, MagicDrinkResolver.ToAnimalHint, MagicDrinkResolver.ToPersonHint],
            HintsManager.Instance.MustShowKey
        );
    }

    [Fact]
    public void An_ingredient_pops_only_when_it_is_plucked()
    {
        using var play = Minder.With(floor => floor.FruitTree(floor.Mark(9, -2.8f), Food.Apple));
        var twig = play.Find("FruitTree").GetBelow<ExchangeObjectInstanceCreator>()!;
        twig.SetPossibleObjects([Toys.Template("PinkMagicBerry")]);
        // Clears the twig so that it grows a new object from the changed list; the null check
        // covers a twig that is empty at this moment.
        SceneObjectHelper.SafeDestroyObject(twig.m_ExchangeTransform.GetBelow<DynamicObject>()?.Node);
        play.Run(4);
        var berry = play.Find("PinkMagicBerry");
        // The first drag plucks the berry and makes the sound; the second only moves it over the
        // ground, so exactly one sound may be heard.
        play.Drag(berry, onto: (4, Minder.Ground));
        play.Drag(berry, onto: (3, Minder.Ground));
        Assert.Single(play.Sounds.Played, ForestSounds.Floor2.SproutRelease);
    }

    /// <summary>
    /// Gives "grandparent/parent" for each worn thing, in the order of Worn. Names are used because
    /// the nodes themselves are replaced by a change, so equal arrays mean equal places on person
    /// and animal.
    /// </summary>
    private static string[] PlacesOfWorn(Playtest play) =>
        Array.ConvertAll(
            Worn,
            name =>
            {
                var mount = play.Find(name).Get<Mount>()!;
                // The name is part of the pair only so that a failure tells which thing came
                // loose.
                Assert.Equal((name, PlacementStates.IdleAfterMount), (name, mount.Node.State));
                // Checks the link from both ends: the thing knows its trigger, and that trigger
                // holds this very thing.
                Assert.Same(mount, mount.GetTrigger()!.GetMounted());
                return $"{mount.Node.Parent!.Parent!.Name}/{mount.Node.Parent.Name}";
            }
        );
}
