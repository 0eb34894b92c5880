/*
 * Draws a pour as a curve that grows out of the spout and splashes once it is full length. AddTo
 * hangs the line, the splashes and this component on the spout. Each frame OnFrame updates _reach
 * from the giver's state, and Lay rebuilds the curve from it.
 */
namespace Marrowvale.Content.Building;

/// <summary>The arc of liquid from a spout to whatever its vessel is pouring into.</summary>
internal sealed class PourStream : Component
{
    private const int Points = 12;
    private const float SecondsToArrive = 0.2f;

    /// <summary>Liquid never runs uphill, even to a receiver that is held higher.</summary>
    private const float LeastFall = 0.2f;

    public LiquidContainer Giver = null!;
    public LineView Arc = null!;
    public ParticleEmitter Splashes = null!;

    private float _reach;

    /// <summary>Lets a giver's stream start at a node.</summary>
    public static void AddTo(Node spout, LiquidContainer giver)
    {
        var arc = spout.Add(() =>
            new LineView
            {
                StartWidth = 0.09f,
                EndWidth = 0.14f,
                Enabled = false,
            }
        );
        var splashes = new Node("Splashes", spout).Spatter().Off();
        spout.Add(() =>
            new PourStream
            {
                Giver = giver,
                Arc = arc,
                Splashes = splashes,
            }
        );
    }

    public override void OnFrame()
    {
        // Stopping resets this at once, so a positive reach implies a pouring giver, whose target
        // is read below.
        _reach = Giver.IsPouring ? Maths.MoveTowards(_reach, 1, Clock.Delta / SecondsToArrive) : 0;
        Arc.Enabled = _reach > 0;
        Splashes.Emitting = _reach == 1;
        if (_reach > 0)
        {
            Arc.Colour = Splashes.StartColour = Giver.GetColor();
            Lay(Node.Position, Giver.m_CurrentTarget!.GetCenterTransform().Position);
        }
    }

    private void Lay(Vec3 spout, Vec3 target)
    {
        var across = target.X - spout.X;
        // With a target 1 above the spout this gives 0.2, so the curve ends below the spout, not
        // at the target.
        var down = MathF.Max(spout.Y - target.Y, LeastFall);
        Arc.Points.Clear();
        for (var i = 0; i < Points; i++)
        {
            // At half reach the last point is halfway across but only a quarter down.
            var t = _reach * i / (Points - 1);
            Arc.Points.Add(spout + new Vec3(across * t, -down * t * t, 0));
        }

        Splashes.Node.Position = Arc.Points[^1];
        // The splashes are the spout's child and would otherwise tilt with it.
        Splashes.Node.Angles = Vec3.Zero;
    }
}
