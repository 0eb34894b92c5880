namespace Marrowvale.Game.Tests.Objects;

public sealed class LineTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly LineView _view;
    private readonly Node[] _markers;

    public LineTests()
    {
        _view = new Node().Add<LineView>();
        _markers = [.. Enumerable.Range(0, 6).Select(i => new Node { Position = new(i, 0) })];
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_line_runs_between_its_inner_markers_follows_only_real_moves_and_turns_its_end_piece()
    {
        var line = _view.Node.Add<LineOnTransforms>(it =>
            (it.m_LineRenderer, it.m_Transforms, it.m_HermitePointsCount, it.m_HermitePointsIndividualCount) = (
                _view,
                _markers,
                10,
                [4]
            )
        );
        var hook = new Node()
            .Add<LineEndRotator>(it => (it.m_Line, it.m_To, it.m_AngleSpeed) = (line, _markers[4], 600))
            .Node;
        _world.Run(0.5f);
        Assert.Equal((25, new Vec3(1, 0), new Vec3(4, 0)), (_view.Count, _view.Points[0], _view.Points[^1]));
        Assert.Equal((new Vec3(4, 0), 270), (hook.Position, hook.LocalAngles.Z));

        _markers[1].Position += Vec3.Up * 0.005f;
        _world.Step();
        Assert.Equal(0, _view.Points[0].Y);
        _markers[1].Position += Vec3.Up;
        _world.Step();
        Assert.Equal(1.005f, _view.Points[0].Y, 4);
    }

    [Fact]
    public void A_ropes_line_has_no_end_point_and_can_be_turned_over()
    {
        var line = _view.Node.Add<LineOnVerlet>(it =>
        {
            (it.m_LineRenderer, it.m_Transforms, it.m_HermitePointsCount) = (_view, _markers, 2);
            (it.m_Material, it.m_FlipTrue) = (new(), new(-1, 1));
        });
        _world.Step();
        line.SetFlip(true);

        Assert.Equal([1, 1.5f, 2, 2.5f, 3, 3.5f], _view.Points.Select(point => point.X));
        Assert.Equal((new Vec2(1, -1), new Vec2(0, 1)), (line.m_Material!.TextureScale, line.m_Material.TextureOffset));
    }

    [Fact]
    public void A_hose_joins_its_two_anchors_and_a_lump_travels_along_it()
    {
        _view.Node.Add<HermiteLine>(it => (it.m_Renderer, it.m_A, it.m_NormalizedMul) = (_view, [.. _markers[..4]], 1));
        var lump = _view.Node.Add<LineRendererSetWidth>(it => it.m_Line = _view);
        _world.Step();
        Assert.Equal((51, new Vec3(1, 0), new Vec3(2, 0)), (_view.Count, _view.Points[0], _view.Points[^1]));
        Assert.Equal(
            [(0, 0.75f), (0.15f, 0.5f), (1, 0.5f)],
            _view.WidthCurve!.Keys.Select(key => (key.Time, key.Value))
        );

        lump.SetFactor(0.5f);
        _world.Step();
        Assert.Equal((0.5f, 0.75f), (_view.WidthCurve.Evaluate(0), _view.WidthCurve.Evaluate(0.5f)));
    }
}
