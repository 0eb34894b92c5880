/*
 * Starts the flight through the base class, then decides on being airborne only if parameters came
 * with the state.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A winged character answering a call.</summary>
public class LeviathanInertionCharacterAutoFlyPlacementModel : LeviathanInertionAutoFlyPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        if (m_Parameters is not null)
        {
            m_Parent.Decide<AirFlyDecisionType>(true);
        }

        RefreshActionAnimation();
    }
}
