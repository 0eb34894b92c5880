/*
 * Fades a swarm in and out as a whole. Enable keeps the set of keys that want it hidden and
 * derives m_Target from it, Fade moves m_Alpha there frame by frame, and PassAlpha hands each
 * value to the fliers. Subclasses can replace PassAlpha, IsEnabled and GetBody.
 */
namespace Marrowvale.Game.Props;

/// <summary>A swarm of flies: gives them their area, and fades them out while anybody asks for it.</summary>
public class RandomZigZagFlyHub : InteractableObject
{
    private const float FadePerSecond = 2;
    private const float FaintestAlpha = 0.01f;

    public PhysicsCapsule m_PhysicsBody = null!;
    public bool m_InitialyAlpha1;

    protected float m_Alpha;
    protected float m_Target;
    protected readonly HashSet<string> m_Disablers = [];

    protected RandomZigZagEntity[] Fliers => GetAllBelow<RandomZigZagEntity>(includeInactive: true);

    public override void Init()
    {
        base.Init();
        ShowInitialAlpha();
    }

    public override void OnActivate() => RestartFade();

    public override void ResetState()
    {
        base.ResetState();
        m_Disablers.Clear();
        ShowInitialAlpha();
        StopAllRoutines();
    }

    public virtual PhysicsCapsule GetBody() => m_PhysicsBody;

    public virtual void PassAlpha(float a) => Array.ForEach(Fliers, flier => flier.SetAlpha(a));

    public virtual bool IsEnabled() => m_Alpha > FaintestAlpha;

    public void Enable(bool e, string key)
    {
        if (e)
        {
            m_Disablers.Remove(key);
        }
        else
        {
            m_Disablers.Add(key);
        }

        // With keys a and b added, removing a still leaves the swarm hidden; it returns when b
        // goes too. Adding a key twice counts once.
        m_Target = m_Disablers.Count == 0 ? 1 : 0;
        RestartFade();
    }

    private void ShowInitialAlpha() => PassAlpha(m_Alpha = m_Target = m_InitialyAlpha1 ? 1 : 0);

    private void RestartFade()
    {
        StopAllRoutines();
        StartRoutine(Fade());
    }

    private IEnumerator Fade()
    {
        // The exact comparison can end the loop because MoveTowards stops on the target; a full
        // fade takes half a second.
        while (m_Alpha != m_Target)
        {
            PassAlpha(m_Alpha = Maths.MoveTowards(m_Alpha, m_Target, FadePerSecond * Clock.Delta));
            yield return null;
        }
    }
}
