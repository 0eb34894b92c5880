namespace Marrowvale.Game.Foundation;

/// <summary>A burst of a timetable, and the seconds to wait after it.</summary>
public class ParticleTimeAndCount
{
    public float m_Time;
    public int m_Count;
}

/// <summary>Fires bursts of particles on a timetable that repeats for as long as its object is active.</summary>
public class TimedParticleEmiter : Component
{
    public ParticleEmitter m_Particles = null!;
    public float m_InitialDelay;
    public List<ParticleTimeAndCount> m_List = [];

    public override void OnActivate() => StartRoutine(FollowTimetable());

    public override void OnDeactivate() => StopAllRoutines();

    private IEnumerator FollowTimetable()
    {
        yield return Wait.Seconds(m_InitialDelay);
        for (var turn = 0; m_List.Count > 0; turn++)
        {
            var burst = m_List[turn % m_List.Count];
            m_Particles.Emit(burst.m_Count);
            m_Particles.Play();
            yield return Wait.Seconds(burst.m_Time);
        }
    }
}
