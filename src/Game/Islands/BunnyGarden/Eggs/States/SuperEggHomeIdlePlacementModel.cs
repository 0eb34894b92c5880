/*
 * Ties the egg to the home above it while it rests. Construct registers the egg and reports its
 * arrival, and Destruct unregisters it. Without a home above, the egg only idles.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A super egg rests in its home until it is called or taken out.</summary>
public class SuperEggHomeIdlePlacementModel : AutomaticsTrackIdlePlacementModel
{
    private SuperEggsHome? m_Home;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        m_Home = m_Parent.GetAbove<SuperEggsHome>(includeInactive: true);
        if (m_Home == null)
        {
            return;
        }
        m_Home.RegisterEgg((SuperEggBehaviourModel)m_Parent);
        this.Face(m_Home.GetEndFlip());
        // Must follow RegisterEgg, because homes use the registered egg in OnHomeIn.
        m_Home.OnHomeIn();
    }

    public override void Destruct()
    {
        base.Destruct();
        m_Home?.UnregisterEgg((SuperEggBehaviourModel)m_Parent);
        this.SetReachable(true);
    }
}
