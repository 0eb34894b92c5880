/*
 * Brings the ship from wherever it is to its mooring, starting with the inertion left on the helm.
 * Each Update steers the velocity toward the signed way that remains, so a ship still drifting
 * seaward turns round first, and Finalization ends the state.
 */
namespace Marrowvale.Game.WorldMap;

public class ShipSailInPlacementModelParams : PlacementModelBaseParams
{
    /// <summary>The child has just let go, and may take hold again on the way.</summary>
    public bool FromMouseRelease;
}

/// <summary>The ship glides to its mooring, furls its sails and drops anchor.</summary>
public class ShipSailInPlacementModel() : ShipVoyage("ship_in_")
{
    private const float RestsWithin = 0.02f;
    private const float Acceleration = 0.1f;
    private const float StepFactor = 1.5f;

    private bool m_SailedIn;

    public override void Construct()
    {
        base.Construct();
        if (m_Parameters is not ShipSailInPlacementModelParams { FromMouseRelease: true })
        {
            // After a mouse release the lock is left out, so that the ship can be caught again on
            // its way.
            Helm.LockBySession(SailLock);
        }
        RunChilds<ShipMoving>(ship => ship.Sailing(true));
    }

    public override void Update()
    {
        var distance = MathF.Abs(WayToMooring);
        if (distance < MooredWithin)
        {
            Moor();
        }
        // Returning here keeps Sail from overwriting the inertion that Finalization has just
        // zeroed.
        if (distance <= RestsWithin)
        {
            Finalization();
            return;
        }
        // Slows the ship over the last unit: at top speed a step is 0.075 from a distance of 1 or
        // more, and 0.0375 at 0.5.
        var step = MathF.Min(distance, 1) * StepFactor * m_Velocity;
        m_Velocity = Maths.MoveTowards(
            m_Velocity,
            Maths.Clamp(WayToMooring, -TopSpeed, TopSpeed),
            Acceleration * Clock.Delta
        );
        Sail(step);
    }

    public override void InstantFinalization()
    {
        GetTransform().LocalPosition = Helm.GetInitialLocalPosition();
        Moor();
        Finalization();
    }

    private void Moor()
    {
        // Update gets here on each frame below MooredWithin, but the sails and anchor are to be
        // ordered only once.
        if (!m_SailedIn)
        {
            m_SailedIn = true;
            RunChilds<ShipMoving>(ship => ship.Sailing(false));
        }
    }
}
