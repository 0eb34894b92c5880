/*
 * Checks how a dragon is turned into a record and built from one, and how the finished dragon is
 * coloured and animated. The first test goes from parts in slots to a record; the others go from a
 * record to a dragon through Build, which applies it and runs two steps. In a record, the entries
 * at one index of Ids, Paths and DisplacementName belong to the same part, so the lists have to be
 * changed together.
 */
using Marrowvale.Content.Dragons;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Roost;

public class AssemblyTests
{
    /// <summary>
    /// Expected colours come from the manager's own tables, so a changed palette breaks no test,
    /// but a wrong table or hue does.
    /// </summary>
    private static Rgba Colour(CompositorObjectColorContainerType table, DragonHue hue) =>
        DragonHouseManager.Instance.GetColor(table, (int)hue);

    [Fact]
    public void Parts_in_their_slots_describe_the_dragon_that_they_make()
    {
        using var play = Playtest.OnPractice();
        var kit = new Node("DragonComposition%1");
        kit.Add<StaticObject>();
        var composition = kit.Add<ColorComposition>();
        new Node("BodySlot", new Node("Parts", kit)).AddSlot<CompositorSnapperHolder>("BodyPlug");
        var wanted = DragonLook.Pickle.Record();
        // Only the body's slot exists at first; the slots for later parts come with the parts
        // already placed. That is why the holders are searched anew on each turn, and why the
        // record must list a part after the one that carries it.
        foreach (var (id, plug) in wanted.Ids.Zip(wanted.DisplacementName))
        {
            var slot = kit.GetAllBelow<CompositorSnapperHolder>().Single(holder => holder.m_SnapTransformName == plug);
            var part = Toys.Template(id).Spawn(slot.Node);
            // The suffix makes the id unlike the one in the wanted record, so the rows match only
            // if saving drops it.
            part.Get<DynamicObject>()!.SetId($"{id}%7");
            part.Get<Snapper>()!.OnSnappedSilent(slot);
        }

        var record = ColorDragonCharacter.BuildMicroSaveData(composition);
        Assert.Equal(Rows(wanted), Rows(record));

        // Sorting both sides leaves the order of the parts out of the comparison.
        static IEnumerable<(string, string, string)> Rows(ColorDragonMicroSaveData record) =>
            record.Ids.Zip(record.Paths, record.DisplacementName).Order();
    }

    [Fact]
    public void A_record_in_any_order_builds_what_it_can_and_leaves_no_loose_parts()
    {
        using var play = Playtest.OnPractice();
        var record = DragonLook.Cinder.Record();
        // Reversed, the parts come before those that carry their slots. The three extra entries
        // are an unknown id, a repeat of the second entry, and a tail for a slot that does not
        // exist. Index 1 still reads the old list, because the new one is assigned only when it is
        // complete.
        record.Ids = [.. Enumerable.Reverse(record.Ids), "NoSuchPart", record.Ids[1], "DragonTailArrow"];
        record.Paths = [.. Enumerable.Reverse(record.Paths), "Scaler", record.Paths[1], "No/Such/Slot"];
        record.DisplacementName = [];
        record.Colors = new();
        var dragon = Build(play, record);

        Assert.Equal(7, dragon.GetAllBelow<DragonObjectType>().Length);
        // Each part's template has a DynamicObject of its own; just one may be left, or the parts
        // could still act as separate things.
        Assert.Single(dragon.GetAllBelow<DynamicObject>());
        Assert.Empty(dragon.GetAllBelow<CompositorSnapperHolder>());
        Assert.Empty(dragon.GetAllBelow<DragonSvgConverter>());
        // Building from a record without colours must not write any into it.
        Assert.Empty(record.Colors.Type);
        // The dragon keeps the very record it was given and not a copy, so later changes to either
        // are shared.
        Assert.Same(record, dragon.Get<ColorDragonCharacter>()!.GetState());
    }

    [Fact]
    public void Each_piece_takes_its_second_colour_by_its_role()
    {
        using var play = Playtest.OnPractice();
        var record = DragonLook.Cinder.Record();
        // Type and Index pair up by position: the body is orange, the neck violet and the head
        // blue. Three different hues show which region each piece took its colour from.
        record.Colors = new()
        {
            Type = [(int)DragonViewType.Body, (int)DragonViewType.Neck, (int)DragonViewType.Head],
            Index = [(int)DragonHue.Orange, (int)DragonHue.Violet, (int)DragonHue.Blue],
        };
        var dragon = Build(play, record);
        const CompositorObjectColorContainerType Spikes = CompositorObjectColorContainerType.DragonColorAlternate2;

        Assert.Equal(
            Colour(CompositorObjectColorContainerType.DragonColorAlternate, DragonHue.Violet),
            SecondOf("Chin")
        );
        // Brows and ears read the same table but follow different regions, the neck and the body.
        Assert.Equal(Colour(Spikes, DragonHue.Violet), SecondOf("Brows"));
        Assert.Equal(Colour(Spikes, DragonHue.Orange), SecondOf("Ears"));
        // The horns are a mesh, so their colours are sought among the vertices, the head's hue and
        // the neck's spike colour both being present.
        var crest = dragon.Part("Horns").Get<MeshView>()!.Mesh!.Colours.Select(colour => colour.ToHex()).ToHashSet();
        Assert.Contains(Colour(CompositorObjectColorContainerType.DragonColor, DragonHue.Blue).ToHex(), crest);
        Assert.Contains(Colour(Spikes, DragonHue.Violet).ToHex(), crest);

        Rgba SecondOf(string piece) => dragon.Part(piece).Get<DragonSpriteConverter>()!.m_Color2;
    }

    /// <summary>
    /// Wings, legs and arms choose their clips separately from one main animation: for Sit, the
    /// legs play Lay while the rest play Idle. The second row shows that holding something changes
    /// only the arms.
    /// </summary>
    [Theory]
    [InlineData("Fly", false, "Fly", "Fly", "Fly", -10)]
    [InlineData("Fly", true, "Fly", "Fly", "Idle", -10)]
    [InlineData("Sit", false, "Idle", "Lay", "Idle", -10)]
    [InlineData("Lay", false, "Lay", "Lay", "Lay", 10)]
    [InlineData("Hold", false, "Idle", "Idle", "Idle", 0)]
    [InlineData("Trampoline", false, "Idle", "Idle", "Idle", 0)]
    public void Each_part_plays_its_own_clip(
        string main,
        bool holds,
        string wings,
        string legs,
        string arms,
        float tilt
    )
    {
        using var play = Playtest.OnPractice();
        var dragon = Build(play, DragonLook.Pickle.Record());
        dragon.GetBelow<ColorDragonHandsAnimator>()!.LockOnHold(holds);
        dragon.Get<CharacterAnimator>()!.SetMainAnimation(main);
        play.Run(0.7f);

        Assert.Equal(
            (wings, legs, arms),
            (Clip<ColorDragonWingAnimator>(), Clip<ColorDragonLegsAnimator>(), Clip<ColorDragonHandsAnimator>())
        );
        // The angle is brought into a signed range first, as the rows give a backward tilt as -10
        // and not 350.
        Assert.Equal(tilt, Vectors.ValidateAngle180(dragon.Part("Model").LocalAngles.Z));

        // Single throws unless exactly one clip is enabled, so a clip change must be over by the
        // time this is read.
        string Clip<T>()
            where T : Component => dragon.GetBelow<T>()!.Get<ClipPlayer>()!.Playbacks.Single(clip => clip.Enabled).Name;
    }

    private static Node Build(Playtest play, ColorDragonMicroSaveData record)
    {
        var dragon = Toys.Template(ColorDragons.ColorDragon).Spawn();
        dragon.Get<ColorDragonCharacter>()!.ApplyState(record);
        play.Step(2);
        return dragon;
    }
}
