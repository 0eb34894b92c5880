/*
 * Lists the shears at work on one animal and finds the tuft they cut next. Remover signs shears on
 * or off, and the count tells the owner whether to go on. GetMinDistanceRemoversEntity only picks
 * a tuft; the owner switches it off and then calls CutMade to tell the shears.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The shears that are at work on one animal.</summary>
public class WoolCutBodyEffect
{
    private const float Reach = 0.3f;

    private readonly List<WoolCutObject> m_Removers = [];

    public virtual void Remover(bool add, WoolCutObject shears)
    {
        if (!add)
        {
            m_Removers.Remove(shears);
        }
        else if (!m_Removers.Contains(shears))
        {
            m_Removers.Add(shears);
        }
    }

    public int GetActivitiesCount() => m_Removers.Count;

    public WoolEntity? GetMinDistanceRemoversEntity(WoolEntity[] tufts) =>
        GetNearest(tufts, mimics: false) ?? GetNearest(tufts, mimics: true);

    /// <summary>The grown tuft of one kind that is nearest to any shears, if it is in their reach.</summary>
    public WoolEntity? GetNearest(WoolEntity[] tufts, bool mimics)
    {
        var nearest = (WoolEntity?)null;
        // Reach is also the first distance to beat, so a tuft at exactly 0.3 is left out.
        var least = Reach;
        foreach (var shears in m_Removers)
        {
            foreach (var tuft in tufts)
            {
                if (shears == null || !shears.IsCutting || !tuft.IsOn() || tuft.IsMinic() != mimics)
                {
                    continue;
                }

                var distance = Vec2.Distance(shears.Node.Position.XY, tuft.Node.Position.XY);
                if (distance < least)
                {
                    nearest = tuft;
                    least = distance;
                }
            }
        }

        return nearest;
    }

    /// <summary>
    /// Credits each held pair on the list, not just the one that was nearest to the tuft.
    /// </summary>
    public void CutMade(CharacterBase character) =>
        m_Removers.FindAll(shears => shears != null && shears.IsCutting).ForEach(shears => shears.CutMade(character));
}
