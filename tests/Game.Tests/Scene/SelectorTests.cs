/*
 * Drives a scrolling selector row with simulated drags and checks when it scrolls and when an
 * entry is taken out. The constructor builds a panel with ten entries, runs one step, then selects
 * view 0 and opens the panel, so each test starts with an open row. Part stands in for a real
 * entry and records its ejection, which Ejected reads back as names.
 */
namespace Marrowvale.Game.Tests.Scene;

public sealed class SelectorTests : IDisposable
{
    /// <summary>
    /// Ten entries of width 3 make 30, and the view is 10 units high, so this is the part of the
    /// row that does not fit: at 16:9, 30 - 17.78 = 12.22.
    /// </summary>
    private const float Overhang = 30 - 10 * Screen.Aspect;

    private readonly Sandbox _island = new();
    private readonly UniversalSelectorView _view;

    public SelectorTests()
    {
        _view = Stage.Build(() =>
        {
            var panel = new Node("Panel").Add<UniversalSelectorBase>().Node;
            panel.Add<UniversalSelectorBehaviourModel>();
            panel.Add<UniversalSelectorPanelTween>();
            Sandbox.AddBody(panel, PhysicsBodyType.Click, radius: 9);
            var row = new Node("Row", panel) { LocalPosition = new(-9, 0) };
            for (var i = 0; i < 10; i++)
            {
                new Node($"Part{i}", row).Add(() => new Part { m_Width = 3 });
            }
            return row.Add(() =>
                new UniversalSelectorView
                {
                    m_DragTransform = row,
                    m_ViewTransform = row,
                    m_InitialWindowPosition = row.LocalPosition,
                }
            );
        });
        _island.Step();
        _view.GetAbove<UniversalSelectorBase>()!.SetView(0);
        _view.GetAbove<UniversalSelectorBase>()!.OpenPanel();
    }

    private string Ejected =>
        string.Concat(_view.GetAllBelow<Part>().Where(part => part.WasEjected).Select(part => part.Name));

    public void Dispose() => _island.Dispose();

    [Fact]
    public void A_swipe_flings_the_row_as_far_as_its_end_and_takes_nothing_out()
    {
        Swipe();
        var atRelease = _view.m_WindowPosition;
        _island.Run(1);
        // The finger lifts without resting, so the row must coast on by itself, but no farther
        // than its end.
        Assert.InRange(_view.m_WindowPosition - atRelease, 1, Overhang);

        Swipe();
        _island.Run(1);
        Assert.Equal(Overhang, _view.m_WindowPosition, 3);
        Assert.Equal("", Ejected);

        void Swipe() =>
            _island.Drag(Sandbox.OnScreen(new(4, -2)), Sandbox.OnScreen(new(-3, -2)), seconds: 0.2f, rest: 0);
    }

    /// <summary>
    /// The row starts at x = -9, so Part3 covers 0 to 3 and lies under the finger at x = 1. Pulling
    /// up by 1 takes it out, as does holding still for 0.5 s; a touch of 0.1 s does neither.
    /// </summary>
    [Theory]
    [InlineData(1, 0.1f, "Part3")]
    [InlineData(0, 0.5f, "Part3")]
    [InlineData(0, 0.1f, "")]
    public void A_pull_or_a_long_press_takes_the_entry_out(float pull, float rest, string ejected)
    {
        _island.Drag(Sandbox.OnScreen(new(1, -2)), Sandbox.OnScreen(new(1, pull - 2)), seconds: 0.1f, rest);

        Assert.Equal(ejected, Ejected);
    }

    private sealed class Part : UniversalSelectorEntityBase
    {
        public bool WasEjected { get; private set; }

        public override Node? Eject(int fingerIndex)
        {
            WasEjected = true;
            // Null hands no node to the finger, so nothing is added to the scene.
            return null;
        }
    }
}
