/*
 * Checks the colour arithmetic used for tinting, the tinting of a mesh from a manager's colour
 * tables, and the saving of chosen colour indexes. The arithmetic is called directly on one
 * orange, while the other tests build nodes in a TestWorld. The mesh test also guards the
 * template: tinting must write to the view's own mesh and leave the supplied one as it was.
 */
namespace Marrowvale.Game.Tests.Kits;

public sealed class KitColourTests
{
    private static readonly Rgba Orange = new(1, 0.5f, 0, 0.4f);

    [Fact]
    public void Colour_operations_wrap_and_clamp()
    {
        (Func<Rgba, float, Rgba> Change, float By, string Gives)[] cases =
        [
            (CompositorObjectColorContainer.ChangeHue, 1.25f, "#00FF00FF"),
            (CompositorObjectColorContainer.ChangeHue, -0.75f, "#00FF00FF"),
            (CompositorObjectColorContainer.ChangeGrey, 2, "#BFBFBF66"),
            (CompositorObjectColorContainer.ChangeGrey, -1, "#FF800066"),
        ];
        // Orange has hue 0.0833; adding 1.25 or -0.75 wraps to 0.3333, pure green, and returns
        // full alpha. Grey amounts are clamped to 0 and 1, so -1 changes nothing, and alpha 0.4
        // stays as 66.
        Assert.All(cases, it => Assert.Equal(it.Gives, it.Change(Orange, it.By).ToString()));
        // ChangeBrightness may go above 1, as 1 + 0.5 = 1.5 here, whereas ColorAdd stops at 1.
        Assert.Equal(new(1.5f, 1, 0.5f, 0.4f), CompositorObjectColorContainer.ChangeBrightness(Orange, 0.5f));
        Assert.Equal(new(1, 1, 0.5f, 0.4f), CompositorObjectColorContainer.ColorAdd(Orange, 0.5f));
    }

    /// <summary>
    /// House colour 1 is grey, which halves the red. Hue 0.004 at index 0 leaves red as it is, and
    /// hue 0.5 at index 1 turns red to cyan with full alpha.
    /// </summary>
    [Theory]
    [InlineData(CompositorObjectColorContainerType.HouseColor, 1, "#80000066")]
    [InlineData(CompositorObjectColorContainerType.HouseRandomizator, 0, "#FF000066")]
    [InlineData(CompositorObjectColorContainerType.Undefined, 1, "#00FFFFFF")]
    public void A_mesh_is_tinted_from_its_template_and_keeps_its_clear_rim(
        CompositorObjectColorContainerType table,
        int index,
        string expected
    )
    {
        using var world = new TestWorld();
        new Node("Tables").Add(() =>
            new DragonHouseManager
            {
                m_MainColor = [Rgba.Black, Rgba.Grey],
                m_RandomizatorColor = [Rgba.White, Rgba.White],
                m_Hue = [0.004f, 0.5f],
            }
        );
        // The second vertex is the clear rim: its alpha must still be 0 afterwards, even where a
        // hue change makes the first vertex opaque.
        var drawn = new Mesh { Colours = [Rgba.Red.WithAlpha(0.4f), Rgba.Red.WithAlpha(0)] };
        var view = new Node("Part").Add(() => new MeshView { Mesh = drawn });

        view.Node.Add(() => new CompositorObjectColorContainer { m_Type = table }).SetColor(index);

        Assert.Equal((expected, 0), (view.Mesh!.Colours[0].ToString(), view.Mesh.Colours[1].A));
        Assert.Equal(Rgba.Red.WithAlpha(0.4f), drawn.Colours[0]);
    }

    [Fact]
    public void Saved_colours_come_back_and_a_type_listed_twice_keeps_its_last()
    {
        using var world = new TestWorld();
        var composition = new Node("Build").Add<ColorComposition>();
        composition.SetColorIndex(9, 9);
        // Applying a state discards the earlier (9, 9). Type 2 appears twice, so its index 1 is
        // overwritten by 7 while it keeps its first place in the order.
        composition.ApplyState(new ColorCompositionMicroSaaveData { Type = [2, 0, 2], Index = [1, 4, 7] });
        Assert.Contains("\"Type\":[2,0],\"Index\":[7,4]", RecordJson.Write(composition.GetState()!));

        var single = new Node("Part").Add<CompositorObjectcolor>();
        single.SetColor(3);
        var copy = new Node("Copy").Add<CompositorObjectcolor>();
        copy.ApplyState(single.GetState()!);
        Assert.Equal(3, copy.m_ColorIndex);
    }
}
