namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A crater from which little creatures run out at a touch.</summary>
public class CraterRunnerEffect : CraterBase
{
    public List<TrackRunners> m_Runners = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        if (m_Routine is null)
        {
            Erupt();
        }
        base.ActionDown(mousePosition, index);
    }

    public override void SetEffect(bool e)
    {
        base.SetEffect(e);
        if (e)
        {
            m_Runners.ForEach(troop => troop.StartTrackRunners());
        }
    }
}
