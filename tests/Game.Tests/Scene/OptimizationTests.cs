/*
 * Checks the steps that turn sprites, polygons and vector art into meshes, partly by reading
 * rendered pixels and partly by inspecting the mesh data. The constructor prepares an
 * OptimizationManager with one template and one type component for each sprite material type. The
 * camera stands at z = -10 and looks towards positive z, so a larger depth is farther away. Pixel
 * checks go from a world point through the camera to the screen and need a step after a change to
 * the scene.
 */
using static Marrowvale.Game.Tests.Foundation.PolygonMeshTests;

namespace Marrowvale.Game.Tests.Scene;

public sealed class OptimizationTests : IDisposable
{
    /// <summary>
    /// A triangle with its straight side at x = 0 and its tip to the right. It is lopsided from
    /// left to right, so a wrong flip leaves the sampled point uncovered.
    /// </summary>
    private static readonly ArtSheet Flag = new(
        "Flag",
        """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400"><path id="Flag" d="M0 0l300-100L0-200z" fill="#fff"/></svg>
        """
    );

    private readonly TestWorld _world = new();
    private readonly Camera _camera = new Node { Position = new(0, 0, -10) }.Add<Camera>();

    public OptimizationTests()
    {
        var root = new Node();
        foreach (var type in Enum.GetValues<OptimizedSpriteMaterialType>())
        {
            Catalog.AddTemplate(OptimizationManagerType.Folder + type, () => new Node().Add<SpriteView>().Node);
            root.Add(() => new OptimizationManagerType { m_Type = type });
        }
        root.Add<OptimizationManager>();
    }

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(true, 1, 1, 0)]
    [InlineData(false, -1, -1, 0)]
    [InlineData(true, 1.5f, 1, 30)]
    public void A_sprite_looks_the_same_as_a_mesh(bool flip, float scaleX, float scaleY, float tilt)
    {
        var view = Flag["Flag"].Show(null).Get<SpriteView>()!;
        view.FlipX = flip;
        // Half green tells the failures apart: a lost tint would read 1 and a missing shape 0,
        // while the right result stays near 0.5.
        view.Tint = new(1, 0.5f, 0);
        view.Node.LocalScale = new(scaleX, scaleY, 1);
        view.Node.LocalAngles = new(0, 0, tilt);
        // The point lies in the flag's own space, mirrored by hand when flipped, since FlipX does
        // not alter the node's transform. Scale and tilt come in through ToWorld.
        var inside = _camera.WorldToScreen(view.Node.ToWorld(new(flip ? -2 : 2, 1))).XY;
        var before = _world.ColourAt(inside);

        // The spared child exists before its parent is optimized, so the conversion could reach
        // it. It is disabled to keep it from drawing over the sampled pixel.
        var spared = new Node("Spared", view.Node).Add(() => new SpriteView { Sprite = view.Sprite, Enabled = false });
        spared.Node.Add<InstantSpriteToMeshSkip>();

        view.Node.Add<InstantSpriteToMeshOptimization>();
        _world.Step();

        Assert.False(spared.Node.Has<MeshView>());
        // The sprite view and the optimizing component must both be gone, leaving just the mesh.
        Assert.Equal([typeof(MeshView)], view.Node.Components.Select(component => component.GetType()));
        Assert.True(before.R > 0.9f);
        Assert.Equal(before.G, _world.ColourAt(inside).G, 0.01f);
    }

    [Fact]
    public void A_reset_makes_new_materials_and_a_body_can_change_its_picture_again_and_again()
    {
        var first = OptimizationManager.Instance.GetMaterial(OptimizedSpriteMaterialType.Svg_Material);
        OptimizationManager.Instance.Reset();
        Assert.NotSame(first, OptimizationManager.Instance.GetMaterial(OptimizedSpriteMaterialType.Svg_Material));

        var body = new Node().Add(() => new SkinnedView { Mesh = Mesh.Grid(new(0, 0, 1, 1)) });
        var dresser = body.Node.Add(() =>
            new Convert_Sprite_SkinedBodyMesh { m_Sprite = new(new PixelTexture(8, 8), new(4, 0, 4, 8), Vec2.Zero) }
        );
        dresser.ConvertObject();
        // The second call must start from the mesh's first coordinates. The sprite is the right
        // half of an 8 by 8 texture, so u starts at 4/8 = 0.5 and spans 0.5; converting the
        // converted values again would give 0.75 and 0.25.
        dresser.ConvertObject();
        Assert.Equal(new Rect(0.5f, 0, 0.5f, 1), Rect.Around(body.Mesh!.Uvs));

        body.Node.Add(() => new Convert_Sprite_MaterialWithOffset { m_Sprite = dresser.m_Sprite!, m_FlipY = true })
            .Convert();
        // Flipping maps v to 1 - v, hence an offset of 1 and a scale of -1 in y, while x keeps the
        // sprite's 0.5 and 0.5.
        Assert.Equal(
            (new Vec2(0.5f, 1), new Vec2(0.5f, -1)),
            (body.Material!.TextureOffset, body.Material.TextureScale)
        );
    }

    [Fact]
    public void Pieces_are_packed_from_far_to_near_in_the_packers_space_with_twin_vertices_welded()
    {
        var packer = new Node { Position = new(10, 0) }.Add(() =>
            new SvgCombinerPacker
            {
                m_Svg = true,
                m_PolygonBuilding = true,
                m_ColorPolygonBuilding = true,
            }
        );
        // The pieces are made at depths 1, 5 and 3, so neither the order of creation nor its
        // reverse would pass for sorting by depth.
        var filled = Square(depth: 1);
        filled.Add<PolygonBuilding>().CreateMesh([.. filled.Children], useGlobalPosition: false);
        Square(depth: 5).Add(() => new ColorPolygon { m_Colors = [Rgba.Blue] });
        Square(depth: 3)
            .Add(() =>
                new MeshView
                {
                    Mesh = new()
                    {
                        Vertices = [Vec3.Zero, Vec3.Up, Vec3.Right],
                        Triangles = [0, 1, 2],
                        Colours = [Rgba.Red, Rgba.Red, Rgba.Red],
                    },
                    Material = new() { Colour = Rgba.White.WithAlpha(0.2f) },
                }
            );

        packer.DoPack();

        var mesh = MeshOf(packer);
        Assert.Equal([5, 5, 5, 5, 3, 3, 3, 1, 1, 1, 1], mesh.Vertices.Select(vertex => vertex.Z));
        // The mesh piece's red vertices take on the alpha of 0.2 from its material, because the
        // packed mesh carries colour per vertex.
        Assert.Equal([Rgba.Blue, Rgba.Red.WithAlpha(0.2f), Rgba.White], mesh.Colours.Distinct());
        // Two squares of 6 indices and a triangle of 3 make 15. With each square welded from 6
        // corners to 4 there are 4 + 3 + 4 = 11 vertices, so the top index is 10. The right edge
        // is 1 and not 11, as positions are relative to the packer at x = 10.
        Assert.Equal((15, 10, 1), (mesh.Triangles.Length, mesh.Triangles.Max(), mesh.Bounds.Max.X));

        Node Square(float depth)
        {
            var node = WithCorners((0, 0), (1, 0), (1, 1), (0, 1));
            node.SetParent(packer.Node);
            node.LocalPosition = new(0, 0, depth);
            return node;
        }
    }

    [Fact]
    public void A_box_cuts_vector_art_off()
    {
        var art = new Node().Add(() => new MeshView { Mesh = Flag["Flag"].ToMesh(), Material = new(Look.Clipped) });
        // The box ends at x = 1. The flag itself reaches past the second sample at x = 1.5, so
        // black there comes from the cut and not from the shape.
        art.Node.Add(() => new SvgBoxRect { m_LimitBox = new(0, 0, 1, 2) });
        _world.Step();

        Assert.Equal(
            (Rgba.White, Rgba.Black),
            (
                _world.ColourAt(_camera.WorldToScreen(new(0.5f, 1)).XY),
                _world.ColourAt(_camera.WorldToScreen(new(1.5f, 1)).XY)
            )
        );
    }
}
