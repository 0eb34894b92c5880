/*
 * Dresses people by dropping outfits on them and checks what is worn, what falls off and how each
 * outfit looks where it lies. A worn outfit is no toy of its own: it lives on in the wearer's
 * clothes data, which OutfitOf reads, and becomes a toy again when another replaces it. IsFolded
 * tells the packed look from the worn one. WinterSet gives the data of a made set, whose colour
 * numbers the tests look up again through MainColour and ColourOf. WithGirl and WornOn come from
 * WearingTests.
 */
using Marrowvale.Game.Kits;
using static Marrowvale.Playthroughs.Things.Wardrobe.WearingTests;

namespace Marrowvale.Playthroughs.Things.Wardrobe;

public class OutfitTests
{
    /// <summary>
    /// Where an outfit has to be let go for the girl to put it on.
    /// </summary>
    private const string Chest = "Girl/Spine2";
    private const string Set = ClothesGroup.TemplateName;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_outfit_goes_on_and_the_old_one_falls_folded(bool savedAtOnce)
    {
        using var play = WithGirl();
        var skirt = play.Find("Girl/Skirt");
        Assert.True(skirt.IsActive);

        // Carried but not yet let go, so the armour is seen in the hand, where it must be
        // unfolded.
        play.Carry(play.Put(nameof(Outfit.KnightsArmour), (3, -4)), to: Chest);
        Assert.False(IsFolded(play.Find("KnightsArmour")));
        play.Lift();
        // Without this wait the save comes while the old dress is still falling, and the dress
        // must come back whole and folded all the same.
        if (!savedAtOnce)
        {
            play.Settle(play.Find("SunDress"));
            Assert.True(play.Find("SunDress").Middle.Y < play.Find("Girl").Foot.Y + 0.1f, "It hides her shoes.");
        }

        Assert.False(skirt.IsActive);
        play.SaveNow();
        play.StartAgain(killed: true);

        Assert.Equal(Outfit.KnightsArmour, OutfitOf(play));
        // The armour is worn and so counts as no toy, while the dress she took off exists exactly
        // once.
        Assert.Equal((0, 1), (play.Count("KnightsArmour"), play.Count("SunDress")));
        Assert.True(IsFolded(play.Find("SunDress")));
        // The armour covers her hand, so the bare one is not drawn; line by line the dress must
        // bring it back below.
        Assert.False(play.Find("Girl/RightArm3 1/H1/Hand").Get<SpriteView>()!.Enabled);

        // Grabs at the point where the folded dress lies, so it also shows that a finger can reach
        // it there.
        play.Drag(play.Find("SunDress").Middle, onto: Chest);
        Assert.Equal(Outfit.SunDress, OutfitOf(play));
        Assert.True(play.Find("Girl/RightArm3 1/H1/Hand").Get<SpriteView>()!.Enabled);
    }

    [Fact]
    public void An_outfit_stands_unfolded_in_the_tray_and_can_be_worn_from_there_next_time()
    {
        using var play = WithGirl();
        play.PutInTray(play.Put(nameof(Outfit.KnightsArmour), (3, -4)));
        play.LeaveAndComeBack();
        play.OpenTray();
        // In the tray an outfit shows its worn look, unlike one lying on the ground, and a return
        // must not fold it.
        Assert.False(IsFolded(play.Find("KnightsArmour")));

        play.Drag("KnightsArmour", onto: Chest);
        Assert.Equal(Outfit.KnightsArmour, OutfitOf(play));
    }

    [Fact]
    public void The_outfit_that_is_worn_already_falls_before_the_feet()
    {
        using var play = WithGirl();
        var twin = play.Put(nameof(Outfit.SunDress), (3, -4));

        play.Drag(twin, onto: Chest);

        // The dress on her does not count, so the one toy is the twin, which must have landed
        // instead of vanishing.
        Assert.Equal((1, PlacementStates.IdleGround), (play.Count("SunDress"), twin.State));
        Assert.True(IsFolded(twin));
        // A lower foot means nearer to the viewer on the ground, so she does not cover it.
        Assert.True(twin.Foot.Y < play.Find("Girl").Foot.Y, "It lies behind her.");
    }

    [Fact]
    public void A_rail_shows_outfits_unfolded_and_takes_nothing_else()
    {
        using var play = Playtest.OnPractice(floor => floor.HangerRail(floor.Mark(9, -3), Outfit.GhostSheet));
        // Spot1 is taken by the ghost sheet from the start. The suit may hang on Spot3, but the
        // hat let go at Spot2 must not stay on the rail.
        play.Drag(play.Put(nameof(Outfit.SantasSuit), (3, -4)), onto: "HangerRail/Spot3");
        play.Drag(play.Put(Hats.SantasHat, (14, -4)), onto: "HangerRail/Spot2");
        play.LeaveAndComeBack();

        Assert.False(play.Find("SantasHat").IsInside("HangerRail"));
        foreach (var (outfit, spot) in new[] { ("GhostSheet", "Spot1"), ("SantasSuit", "Spot3") })
        {
            Assert.False(IsFolded(play.Find(outfit)));
            // The outfit's own hanger point has to meet the height of its spot, or it would float
            // above the rail or sink through it.
            Assert.Equal(
                play.Find($"HangerRail/{spot}").Position.Y,
                play.Find($"{outfit}/HangerTrans").Position.Y,
                0.02f
            );
        }

        // Off the rail and on the ground, the same outfit folds.
        play.Drag("GhostSheet", onto: (3, 0));
        Assert.True(IsFolded(play.Find("GhostSheet")));
    }

    [Fact]
    public void A_cape_gathers_while_its_wearer_sits()
    {
        using var play = WithGirl();
        var animator = play.Find("Girl").Get<CharacterAnimator>()!;
        var cape = play.Find("Girl/BodyCoat");

        animator.SetMainAnimation("Chair");
        // Gives the cape a second to reach its gathered shape; the same wait follows for the way
        // back.
        play.Run(1);
        Assert.Equal(
            (0.75f, 0.5f, 0.1f),
            (Round(cape.LocalScale.X), Round(cape.LocalScale.Y), Round(cape.LocalPosition.Y))
        );

        animator.SetMainAnimation("Idle");
        play.Run(1);
        Assert.Equal(1, Round(cape.LocalScale.Y));

        // Two decimals make the values equal to the written ones, as the tuple is compared
        // exactly.
        static float Round(float value) => MathF.Round(value, 2);
    }

    [Theory]
    [InlineData("Chair")]
    [InlineData(Poses.Ride)]
    public void A_long_skirt_lies_on_the_lap_and_leaves_the_lower_legs_in_sight(string pose)
    {
        using var play = Playtest.OnPractice();
        var queen = play.Put(People.Queen, (5, -3.5));
        queen.Get<CharacterAnimator>()!.SetMainAnimation(pose);
        play.Run(1);

        // The lowest point of the skirt in this pose; both ankles must lie below it.
        var hem = queen["Scaler/Model/Skirt"].Get<SkinnedView>()!.LocalBounds.Min.Y;
        Assert.All(["RightLeg3 1", "LeftLeg3 1"], ankle => Assert.True(hem > play.Find($"Queen/{ankle}").Position.Y));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_made_set_comes_out_of_its_box_goes_on_with_its_hat_and_comes_off_without(bool leavesFirst)
    {
        using var play = WithGirl();
        var box = play.Put(Handhelds.HeartCushion, (3, -4));
        var gift = box.Add(() => new ConstructableBoxEnity { m_MainObject = Set, m_Displacement = Vec3.Right * 2 });
        // The box carries the whole set as data, and Unpack must make exactly one toy of it.
        gift.SetData(new() { Clothes = WinterSet() });
        play.Settle(gift.Unpack(box.Parent!).Single());
        // Destroyed only after the unpacking, which needs the box and its parent. From here on the
        // set has to stand alone.
        box.DestroyNow();
        // One run stores the set while it still lies on the ground, so its parts and colours must
        // survive that too, before it is worn.
        if (leavesFirst)
        {
            play.LeaveAndComeBack();
        }

        Assert.True(IsFolded(play.Find(Set)));
        // Even the folded look shows the colour of the set's upper part, number 4.
        Assert.Equal(MainColour(4), play.Find(Set)["ClothesPacked/Upper"].Get<SpriteView>()!.Tint);
        play.Drag(Set, onto: Chest);
        play.Run(1);
        // The colours below are read after a return, so they come from what was stored and not
        // from the moment of dressing.
        play.LeaveAndComeBack();

        Assert.Null(play.Find("Girl/Skirt").Get<MeshView>()!.Mesh);
        var hat = WornOn(play, "Girl/HatTrigger")!;
        Assert.Equal((0, 0), (play.Count(Set), play.Count("StripedJumper")));
        // Hat, body and legs each keep their own number from WinterSet: 6, 4 and 1.
        Assert.Equal(MainColour(6), ColourOf(hat["Picture"]));
        Assert.Equal(MainColour(4), ColourOf(play.Find("Girl/Body0")));
        Assert.Equal(MainColour(1), ColourOf(play.Find("Girl/LeftLeg1 1/LeftSprite1")));
        Assert.Equal(4, Cuffs());
        // The hat leaves first and by itself, so the set that falls off next comes without it.
        play.Drag(hat, onto: (14, -3));

        play.Drag("SunDress", onto: Chest);
        play.Run(2);
        Assert.Equal((Outfit.SunDress, 0), (OutfitOf(play), Cuffs()));
        // Colours set on her own pieces must be undone when the set goes, or the dress would be
        // tinted by it.
        Assert.Equal(Rgba.Green, ColourOf(play.Find("Girl/Body0")));
        Assert.Equal(Rgba.Green, ColourOf(play.Find("Girl/LeftLeg1 1/LeftSprite1")));
        // Body, legs, hands, shoes and scarf make five. The inactive ones are counted too, since
        // the folded look hides the worn pieces.
        Assert.Equal(5, play.Find(Set).GetAllBelow<ClothesObjectType>(includeInactive: true).Length);
        Assert.True(play.CanTouch(Set));

        // Counted through all levels below her, so a cuff left behind by the old set is found
        // wherever it hangs.
        int Cuffs() => play.Find("Girl").Subtree().Count(node => node.Name == "Alt");
    }

    [Fact]
    public void An_unknown_id_gives_the_first_outfit_and_leaves_nothing_behind_and_a_dwarf_is_widened_at_the_hips()
    {
        using var play = Playtest.OnPractice(floor => floor.Put(People.Dwarf, floor.Mark(9, -3.5f)));
        var clothes = play.Find("Dwarf").Get<CharacterClothes>()!;
        var bones = play.Find("Dwarf").Get<CharacterScelet>()!;
        // Only the body sprite is widened, by 1.23; the arms keep their scale of 1.
        Assert.Equal((1.23f, 1), (bones.m_BodySprite2!.LocalScale.X, bones.m_ArmLeftSprite1!.LocalScale.X));

        // No outfit has the id 999, so the clothes must fall back to the first of the list, which
        // is recognised by its arm sprite.
        clothes.ApplyClothes(new CharacterClothesMicroSaveData(999), onGamePlay: false);
        var first = ClothesManager.Instance.m_Clothes.m_Clothes[0];
        Assert.Same(first.m_Arm1Sprite, bones.m_ArmLeftSprite1.Get<SpriteView>()!.Sprite);

        play.Drag(play.Put(nameof(Outfit.GhostSheet), (3, -4)), onto: "Dwarf/Spine2");
        // The sheet went on and what it replaced had no toy to return as, so not one outfit may be
        // left on the stage.
        Assert.Empty(Stage.FindAll<Clothes>());
    }

    /// <summary>
    /// Five parts of kind 0 share one colouring model, while body, legs and shoes differ in colour.
    /// The numbers 4, 1 and 6 are the ones that the test of the made set expects on the girl.
    /// </summary>
    private static ClothesGroupMicroSaveData WinterSet()
    {
        var model = new ClothesColoringModel(
            ConstructableClothesManagerColorType.Alt2,
            ConstructableClothesManagerColorType.Main,
            ConstructableClothesManagerColorType.Alt1
        );
        var set = new ConstructableClothesMicroSaveData
        {
            BodyId = 0,
            LegsId = 0,
            HandsId = 0,
            ShuesId = 0,
            ScarfId = 0,
        };
        set.BodyColor = 4;
        set.LegsColor = 1;
        set.ShuesColor = 6;
        set.BodyModel = set.LegsModel = set.HandsModel = set.ShoesModel = set.ScarfModel = model;
        return new()
        {
            HatName = "BobbleHat",
            HatColor = 6,
            ConstructableClothes = set,
        };
    }

    private static Rgba MainColour(int index) => ConstructableClothesManager.Instance.m_MainColor[index];

    /// <summary>
    /// Worn pieces carry their colour in the material, not in the Tint by which the folded look is
    /// checked.
    /// </summary>
    private static Rgba ColourOf(Node piece) => piece.Get<Drawable>()!.Material!.GetColour(MaterialKeys.Colour2);

    /// <summary>
    /// Both casts throw if she has no clothes data or data of another kind, so a test cannot go on
    /// with a wrong outfit.
    /// </summary>
    private static Outfit OutfitOf(Playtest play) =>
        (Outfit)((CharacterClothesMicroSaveData)play.Find("Girl").Get<CharacterClothes>()!.GetClothesData()!).ClothesId;

    /// <summary>
    /// Exactly one of the two looks may be active, and each call checks this first, so an outfit
    /// that shows both or neither fails instead of counting as unfolded.
    /// </summary>
    private static bool IsFolded(Node outfit)
    {
        Assert.NotEqual(outfit[Clothes.PackedName].IsActive, outfit[Clothes.SuitName].IsActive);
        return outfit[Clothes.PackedName].IsActive;
    }
}
