/*
 * Checks the diamond's cuts and the tools that work on meshes and arms. The first two tests open a
 * practice play and use the live diamond or the exporter found there; the last two need no island,
 * so they make a bare TestWorld and call the tool directly on data built by hand.
 */
using Marrowvale.Game.Features;
using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Mine;

public sealed class DiamondTests
{
    [Fact]
    public void A_diamond_has_a_picture_for_whatever_it_becomes_on_any_island()
    {
        using var play = Playtest.OnPractice(floor => floor.Put(Diamonds.CutDiamond, at: floor.Mark(6, -3.5f)));
        var diamond = play.Find("CutDiamond").Get<Diamond>()!;
        var seen = new HashSet<(int Shape, DiamondColors Colour, DiamondSize Size)>();
        // If the nine shapes are equally likely, 200 draws miss one of them less than once in a
        // billion runs, so the exact comparison below is dependable.
        for (var i = 0; i < 200; i++)
        {
            diamond.CreateRandomDiamond();
            seen.Add(diamond.Cut());
        }

        Assert.Equal(Enumerable.Range(1, 9), seen.Select(cut => cut.Shape).Distinct().Order());
        Assert.Equal((6, 3), (seen.DistinctBy(cut => cut.Colour).Count(), seen.DistinctBy(cut => cut.Size).Count()));

        diamond.ChangeSize(DiamondSize.Big);
        diamond.CreateDiamond(14, DiamondColors.Red);
        play.LeaveAndComeBack();
        diamond = play.Find("CutDiamond").Get<Diamond>()!;
        // Shape 14 is beyond the last one and ends up as 10. The size was set before CreateDiamond
        // and must outlast it, and the whole cut must outlast the reload.
        Assert.Equal((10, DiamondColors.Red, DiamondSize.Big), diamond.Cut());
        Assert.StartsWith("Diamond_10_Red", Assert.Single(diamond.m_Scale.Children).Name);
        Assert.Equal(1.5f, diamond.m_Scale.LocalScale.X);
        Assert.Equal(Rgba.Hex("#8fd6ff"), MultiDiamondMeshExporter.Instance!.GetColor(DiamondColors.Blue));
    }

    [Fact]
    public void Exporting_paints_each_drawing_and_leaves_no_copy_behind()
    {
        using var play = Playtest.OnPractice();
        var exporter = MultiDiamondMeshExporter.Instance!;
        var drawing = Diamonds.Picture(3, DiamondColors.Purple).Build(exporter.Node, asMeshes: true);
        exporter.ExportAll();
        // The drawing built above must be the exporter's sole child, so whatever ExportAll put
        // under the node has to be gone again.
        Assert.Equal([drawing], exporter.Node.Children);
        Assert.Equal(exporter.m_ColorsTurq[3], drawing["p4"].Get<MeshView>()!.OwnMaterial.Colour);
    }

    [Fact]
    public void Welding_joins_only_vertices_of_one_place_and_colour()
    {
        using var world = new TestWorld();
        var part = new OptimizationMeshContainer
        {
            Vectors = [Vec3.Zero, Vec3.Zero, Vec3.Zero, Vec3.Right],
            Normals = [Vec3.Zero, Vec3.Zero, Vec3.Zero, Vec3.Up],
            Colors = [Rgba.White, Rgba.Black, Rgba.White, Rgba.White],
            Triangles = [0, 1, 3, 2, 3, 1],
        };
        new Node("Packer").Add<DiamondMeshExporter>().BeforeSetMesh(part);
        // Vertices 0 and 2 share place and colour and become one; vertex 1 differs in colour and
        // stays. The old index 3 becomes 2, so 0, 1, 3, 2, 3, 1 turns into 0, 1, 2, 0, 2, 1. The
        // last vertex also moves 0.0085 along its upward normal, while zero normals move nothing.
        Assert.Equal([Vec3.Zero, Vec3.Zero, new(1, 0.0085f)], part.Vectors);
        Assert.Equal([0, 1, 2, 0, 2, 1], part.Triangles);
        Assert.Null(part.Normals);
    }

    [Fact]
    public void The_check_of_arms_switches_off_one_that_is_solved_in_every_frame()
    {
        using var world = new TestWorld();
        var arm = new Node("Arm").Add<JointedArm>();
        new Ik2Test().Do(fix: false);
        Assert.True(arm.Enabled);
        new Ik2Test().Do(fix: true);
        Assert.False(arm.Enabled);
    }
}
