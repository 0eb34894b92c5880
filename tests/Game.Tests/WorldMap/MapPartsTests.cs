/*
 * Tests parts of the world map in a small scene: a measured track, a mesh combiner, a dock of
 * sprites, volume control and a press that makes a drifting child. A test builds its nodes,
 * advances the TestWorld where the part needs time to act, and reads the result off the nodes.
 * xUnit creates a new instance for each case, so no scene carries over to the next.
 */
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Game.Tests.WorldMap;

public sealed class MapPartsTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The points make legs of 3, 0 and 4 units, so the track is 7 long. At 5 the point lies 2 into
    /// the last leg, which is halfway: z is 2 and the height half of 1.5. The values -1 and 9 stop
    /// at the ends.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 0, 0)]
    [InlineData(1.5f, 1.5f, 0, 0)]
    [InlineData(5, 3, 2, 0.75f)]
    [InlineData(9, 3, 4, 1.5f)]
    public void A_route_is_measured_along_its_legs(float along, float x, float z, float height)
    {
        var node = new Node();
        foreach (
            var (position, scale) in ((Vec3, float)[])
                [(Vec3.Zero, 0), (new(3, 0, 0), 0), (new(3, 0, 0), 0), (new(3, 0, 4), 1.5f)]
        )
        {
            _ = new Node("Point", node) { Position = position, LocalScale = new(scale, 1, 1) };
        }
        var route = node.Add<MapTrack>();

        Assert.Equal((new Vec3(x, 0, z), height), (route.GetPosition(along), route.GetHeight(along)));
    }

    [Fact]
    public void The_combiner_merges_each_root_from_near_to_far_and_removes_the_roots()
    {
        var full = new Node();
        var empty = new Node();
        foreach (var z in (int[])[5, 2])
        {
            new Node("Piece", full) { Position = new(0, 0, z) }.Add(() =>
                new MeshView { Mesh = Mesh.Grid(new(0, 0, 1, 1)) }
            );
        }
        var merged = new Node { Position = Vec3.Forward }.Add(() =>
            new MapCombiner { m_Transforms = [full], m_UvInclude = true }
        );
        var idle = new Node().Add(() => new MapCombiner { m_Transforms = [empty] });
        var guide = new Node().Add<MapDestroyOnPlay>();
        _world.Step();

        // The merging node stands at z 1, so the pieces at 5 and 2 get local depths 4 and 1. The
        // nearer comes first although it was added last, and index 7 shows that the second grid's
        // indices were moved up by four.
        var mesh = merged.Node["MapMerge"].Get<MeshView>()!.Mesh!;
        Assert.Equal([1, 1, 1, 1, 4, 4, 4, 4], mesh.Vertices.Select(vertex => vertex.Z));
        Assert.Equal((7, 8), (mesh.Triangles.Max(), mesh.Uvs.Length));
        Assert.Empty(idle.Node.Children);
        Assert.True(full == null && empty == null && guide == null);
    }

    [Fact]
    public void A_dock_keeps_its_sprites_out_of_view_while_they_are_clear()
    {
        var sprites = new Node("Sprites", new Node()) { LocalPosition = Vec3.Up };
        var view = sprites.Add<SpriteView>();
        var dock = sprites.Parent!.Add(() =>
            new GuiColliderSpritesBasedDock { m_SpritesTransform = sprites, m_ScaleOff = true }
        );
        // The third round shows that a dock leaves the view again after it has been shown.
        foreach (var (visible, y) in ((bool, float)[])[(false, 1000), (true, 1), (false, 1000)])
        {
            dock.SetVisible(visible);
            _world.Run(0.3f);
            Assert.Equal((visible ? 1 : 0, y), (view.Tint.A, sprites.LocalPosition.Y));
        }
    }

    [Fact]
    public void The_audio_master_turns_all_zones_up_but_only_the_calls_down()
    {
        var root = new Node();
        var loop = root.Add<AudioZone>();
        var calls = root.Add<MultiAudioZone>();
        var master = root.Add<MapAudioMaster>();
        master.Inc();
        master.Dec();

        // Inc lifts both to 1.1; Dec then lowers only the MultiAudioZone, and 1.1 × 0.9 = 0.99.
        Assert.Equal(new Vec2(1.1f, 0.99f), new Vec2(loop.m_VolumeMul, calls.m_VolumeMul));
    }

    [Fact]
    public void A_polygon_button_acts_on_the_press_and_a_floe_can_make_its_own_drifting_child()
    {
        new Node { Position = Vec3.Back * 10 }
            .Add<Camera>()
            .Node.Add<ColliderPointer>();
        var floe = new Node().Add(() => new CircleCollider { Radius = 1 }).Node;
        var ice = floe.Add(() =>
            new MapIce
            {
                m_Distance = 1,
                m_Speed = 1,
                Enabled = false,
            }
        );
        floe.Add<LevelSelectPollygonButton>().SetClickDelegate(ice.Childing);
        _world.FingerDown(Screen.Center);
        // The press has to make the child while the ice is still disabled; the steps after this
        // line move it.
        ice.Enabled = true;
        _world.Step(2);

        Assert.InRange(floe["Child"].LocalPosition.Length, 0.001f, 0.51f);
    }
}
