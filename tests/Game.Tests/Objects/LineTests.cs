/*
 * Checks the curves that are laid through a row of markers and the parts that depend on them: an
 * end piece, a flipped material and a travelling lump. The constructor makes a LineView and six
 * markers at x = 0 to 5 in a new TestWorld. Each test adds one kind of line to the view's node,
 * steps the world so that the line fills the view, and reads the points or the width curve back.
 */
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
        var line = _view.Node.Add(() =>
            new LineOnTransforms
            {
                m_LineRenderer = _view,
                m_Transforms = _markers,
                m_HermitePointsCount = 10,
                m_HermitePointsIndividualCount = [4],
            }
        );
        var hook = new Node()
            .Add(() =>
                new LineEndRotator
                {
                    m_Line = line,
                    m_To = _markers[4],
                    m_AngleSpeed = 600,
                }
            )
            .Node;
        _world.Run(0.5f);
        // The line runs from marker 1 to marker 4; the outer markers are not on it. Three spans
        // give 4 + 10 + 10 points, one of them using the individual count, and the end point makes
        // 25.
        Assert.Equal((25, new Vec3(1, 0), new Vec3(4, 0)), (_view.Count, _view.Points[0], _view.Points[^1]));
        Assert.Equal((new Vec3(4, 0), 270), (hook.Position, hook.LocalAngles.Z));

        // A move of 0.005 is too small to redraw the line, but it is not lost: after the next move
        // of 1 the first point stands at 1.005.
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
        var line = _view.Node.Add(() =>
            new LineOnVerlet
            {
                m_LineRenderer = _view,
                m_Transforms = _markers,
                m_HermitePointsCount = 2,
                m_Material = new(),
                m_FlipTrue = new(-1, 1),
            }
        );
        _world.Step();
        line.SetFlip(true);

        // Two points for each of three spans make six, and the last is 3.5 because marker 4 itself
        // is left out. In the flip, the -1 of m_FlipTrue becomes the vertical texture scale and
        // its 1 the vertical offset.
        Assert.Equal([1, 1.5f, 2, 2.5f, 3, 3.5f], _view.Points.Select(point => point.X));
        Assert.Equal((new Vec2(1, -1), new Vec2(0, 1)), (line.m_Material!.TextureScale, line.m_Material.TextureOffset));
    }

    [Fact]
    public void A_hose_joins_its_two_anchors_and_a_lump_travels_along_it()
    {
        _view.Node.Add(() =>
            new HermiteLine
            {
                m_Renderer = _view,
                m_A = [.. _markers[..4]],
                m_NormalizedMul = 1,
            }
        );
        var lump = _view.Node.Add(() => new LineRendererSetWidth { m_Line = _view });
        _world.Step();
        Assert.Equal((51, new Vec3(1, 0), new Vec3(2, 0)), (_view.Count, _view.Points[0], _view.Points[^1]));
        Assert.Equal(
            [(0, 0.75f), (0.15f, 0.5f), (1, 0.5f)],
            _view.WidthCurve!.Keys.Select(key => (key.Time, key.Value))
        );

        // At factor 0 the width peaks at 0.75 at the start of the hose. Factor 0.5 moves that peak
        // to the middle, and the start falls back to 0.5.
        lump.SetFactor(0.5f);
        _world.Step();
        Assert.Equal((0.5f, 0.75f), (_view.WidthCurve.Evaluate(0), _view.WidthCurve.Evaluate(0.5f)));
    }
}
