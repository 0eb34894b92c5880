/*
 * Construct starts the chains' loop and a tween to the local origin, which is the berth, and each
 * tween update takes the clutches along. The loop is paused when the tween finishes, or in
 * Destruct if the state ends sooner.
 */
namespace Marrowvale.Game.Kits;

/// <summary>An unfinished ship that springs back into its berth, and then rests there.</summary>
public class ConstructableShipDisplacementPostDragPlacementModel : PlacementModelBase
{
    private const float Seconds = 0.4f;

    private AudioElement? m_Audio;

    public override void Construct()
    {
        base.Construct();
        var berth = (ConstructableShipDisplacementBehaviourModel)m_Parent;
        m_Audio = berth.StartRattling();
        TweenAdaptive
            .Begin(GetTransform())
            .Stop()
            .LocalPosition(Vec3.Zero, Seconds)
            .UpdateMethod(berth.DragClutchesAlong)
            .FinishMethod(Quieten)
            .Go();
    }

    public override void Destruct()
    {
        base.Destruct();
        Quieten();
    }

    private void Quieten() => m_Audio?.Pause(true);
}
