/*
 * Passes the calls of animation clips on: two end steps go to the hand's centre, and the drop goes
 * to its holder.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Hears the events of the green hand's clips.</summary>
public class GardensGreenAnimHelper : Component
{
    public GreenHandCenter m_HandCenter = null!;
    public GardensGreenHandSH m_HandSH = null!;

    public void HandGoInFinished() => m_HandCenter.EndMethod_GoIn();

    public void ThrowAwayInFinished() => m_HandCenter.EndMethod_ThrowAway();

    public void DropHeldObj() => m_HandSH.ForceDropHeldObj();
}
