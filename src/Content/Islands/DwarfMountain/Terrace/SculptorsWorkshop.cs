/*
 * Furnishes the grottoes with a quarry, whose switch runs a cart that carries blocks, and an altar
 * with two pedestals for statues. Furnish builds both and then sets out the first toys and the
 * mason. AddCart ties the switch to the cart's holder and to a supply of block templates. AddAltar
 * ties a centre to its pedestals and to templates of the people in OfStone. The tags from
 * SculptorsToys keep the two apart: the cart's holder asks for blocks, the pedestals for statues.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The sculptor's grotto: the cart that brings blocks out of the mountain, and the altar that wakes statues.</summary>
internal static class SculptorsWorkshop
{
    private const string AltarHint = "SculptStatic";
    /// <summary>
    /// How far the cart travels along x; the turning of the wheels in AddCart is matched to it by
    /// hand.
    /// </summary>
    private const float CartRun = 5;

    /// <summary>The people whom the altar makes in turn: many, and none on the island yet, so twins are rare.</summary>
    private static readonly Func<Toy>[] OfStone =
    [
        TerraceFolk.Marbella,
        TerraceFolk.Mossback,
        People.Princess,
        People.King,
        People.Queen,
        People.Prince,
        People.Granny,
        People.Sailor,
        People.Witch,
        People.Deckhand,
        People.Milkmaid,
        People.Oarsman,
        People.Lookout,
        People.Netmender,
    ];

    public static void Furnish(Floor grottoes)
    {
        var quarry = grottoes.Prop("Quarry");
        // AddCart returns its switch so that its first state can be set here. The true in ValueB
        // agrees with m_On in AddCart, so change both or neither.
        grottoes.Island.FirstState.Set(AddCart(quarry), new BoolMicroSaveData { ValueB = true });
        var buttress = quarry.Part("Buttress").Touchable();
        buttress.Add<ClicksBlocker>();
        buttress.BurstsOnTouch(ParticleType.MTN_RockShardsTry, PickSounds.Stone);
        buttress.Stirs(
            new MotionClip("Quake", 0.8f)
                .Wobble("Timber", 4)
                .Wobble("Picks", 12)
                .Squash("Bear", 1, (0.2, 1.2), (0.5, 0.92), 1)
        );
        quarry.Part("Chassis").Answers(EverydayWords.Bulge(), PickSounds.Metal);
        AddAltar(grottoes.Prop("Altar"));

        // This block starts out held at the quarry's spot, while the other things stand loose at
        // marks on the floor.
        grottoes.Put(SculptorsToys.OwlBlock, at: quarry["Spot"]).Held();
        grottoes.Put(SculptorsToys.SculptorsHammer, at: grottoes.Mark(8.3f, -4.4f));
        grottoes.Put(SculptorsToys.BearStatue, at: grottoes.Mark(10.05f, 0.8f));
        grottoes.Put(SculptorsToys.BunnyBlock, at: grottoes.Mark(13.4f, -4.6f));
        grottoes.Put(SculptorsToys.BunnyStatue, at: grottoes.Mark(6.7f, -4.8f));
        grottoes.Put(TerraceFolk.Mason, at: grottoes.Mark(2.9f, -4.4f));
    }

    private static RockMasterSwitch AddCart(Prop quarry)
    {
        var works = quarry.Part("Works");
        var cart = quarry.Part("Cart");
        // The cart's spot gets three times the usual room, and only things with the block tag are
        // asked for.
        var holder = cart.AddHolder<BottomSnapperHolder>(
            data: new() { m_SnapTags = [SculptorsToys.BlockTag], m_SnapSound = DropSounds.Stone },
            spots: Spots.MakeRoom(quarry, [cart["Spot"]], 3 * Spots.Room)
        );
        // The supply gets templates made from the three block methods, not blocks that already
        // stand on the floor.
        var supply = cart.Add(() =>
            new SculptInstanceCreator { m_PossibleObjectsToCreate = [.. SculptorsToys.Blocks.Select(Toys.Template)] }
        );
        // The cart rolls from x = -5 to its drawn place at 0. Meanwhile the wheels turn through
        // 900 degrees, which is two and a half turns, or one turn for every 2 units. Keep that
        // ratio if CartRun changes, or the wheels will seem to slide.
        var run = new MotionClip("Run", 1.6f)
            .MoveX("Cart", -CartRun, 0)
            .Turn("BackWheel", 900, 0)
            .Turn("FrontWheel", 900, 0);
        // The switch holds everything that it works with: its own lever, the cart's run, the
        // holder and the supply. Both clips end at 0, the pose in which the parts are drawn.
        var lever = works.Add(() =>
            new RockMasterSwitch
            {
                m_Animation = quarry.Part("Switch").TwoWay(new MotionClip("Throw", 0.3f).Turn("Lever", -40, 0)),
                m_WheelsAnimation = works.TwoWay(run),
                m_Holder = holder,
                m_Creator = supply,
                m_On = true,
            }
        );

        // While the cart is in the tunnel, the switch shuts off all bodies below it. Its own body lies elsewhere, or a
        // game saved just then would leave it jammed.
        Bodies.Shaped(quarry["Grip"], quarry.Art["Grip"], PhysicsBodyType.Click, works);
        return lever;
    }

    private static void AddAltar(Prop altar)
    {
        // Both emitters start switched off. The centre is given only the dust, and the stars are
        // chained to the dust by Then.
        altar["Dust"].Steam().Stream(12).Within(0.9, 0.15).Coloured(Hues.Dust).Off();
        altar["Dust"].Then("Stars").Sparkles().Stream(22).Within(1.2).At(0, 1.2).Coloured(Hues.Party).Off();
        // The centre is made before the pedestals because each of their holders refers to it. Its
        // own list of holders can be filled only after they exist.
        var centre = altar.Add(() =>
            new SculptSnapperHolderCenter
            {
                m_PossibleObjectsToCreate = [.. OfStone.Select(Toys.Template)],
                m_CreateTransform = altar["Newcomer"],
                m_Particles = altar["Dust"],
            }
        );
        // Both pedestals use this one bubble, with an owl statue in it, as the template for their
        // hints.
        var bubble = HintWords.AddBubble(TerraceWing.ToySheet["OwlStatue"], altar.Art["LeftPedestal"]);
        centre.m_Holders = [AddPedestal(altar.Part("LeftPedestal")), AddPedestal(altar.Part("RightPedestal"))];

        // The steps answer for themselves, since a touch on the altar makes somebody.
        altar
            .Part("Steps")
            .Answers(EverydayWords.Bulge().MoveY("Plate", 0, 0.32, 0, 0.1, 0).Wobble("Plate", 7), PickSounds.Stone);

        // Uses centre and bubble from the method around it, so it may be called only once both are
        // set. The holder and the hint sit on the same pedestal, and the holder is returned for
        // the centre's list.
        SculptSnapperHolder AddPedestal(Thing pedestal)
        {
            var hint = pedestal
                .SoundsOnTouch(PickSounds.Stone)
                .AddHint<StaticHint>(AltarHint, HandGesture.Tap, at: "Reach");
            hint.m_HintTemplate = bubble;
            hint.m_ActionDownCatch = true;
            var holder = pedestal.AddHolder(
                () => new SculptSnapperHolder { m_Center = centre, m_Hint = hint },
                new() { m_SnapTags = [SculptorsToys.StatueTag], m_SnapSound = DropSounds.Stone }
            );
            pedestal.Stirs(EverydayWords.Bulge());
            return holder;
        }
    }
}
