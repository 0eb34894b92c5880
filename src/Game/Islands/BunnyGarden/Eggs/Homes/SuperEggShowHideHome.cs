/*
 * Counts down to a peek by the registered egg, plays it and draws the next pause. OnHomeIn draws
 * the first pause, which can be as short as 2 seconds; later ones last at least 20. OnPhysicsStep
 * clears both timers while no egg is registered.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hiding place from which the egg peeks out now and then.</summary>
public class SuperEggShowHideHome : SuperEggsHome
{
    public string m_AnimationName = "ShowOnHide";

    private float m_Time;
    private float m_AnimationTime;

    public float GetRandomTime(bool first) => Peeking.Pause(first);

    public override void OnHomeIn()
    {
        base.OnHomeIn();
        m_Time = GetRandomTime(true);
    }

    public override void OnPhysicsStep()
    {
        if (m_RegisteredModel == null)
        {
            m_Time = m_AnimationTime = 0;
            return;
        }
        // The new pause starts together with the peek, so both timers run side by side.
        if (m_Time > 0 && (m_Time -= Clock.PhysicsDelta) <= 0)
        {
            m_AnimationTime = m_RegisteredModel.Peek(m_AnimationName);
            m_Time = GetRandomTime(false);
        }
        if (m_AnimationTime > 0)
        {
            m_AnimationTime -= Clock.PhysicsDelta;
            m_RegisteredModel.RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }
}
