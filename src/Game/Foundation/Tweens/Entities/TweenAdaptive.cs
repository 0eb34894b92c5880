/*
 * Runs a list of entities, one per kind, behind shared delays and callbacks. New hands out an
 * entity to set up, Next on it leads back here, and Go starts the run. Each late frame first waits
 * out the delays, then steps the entities, and once all are complete it stops, resets everything
 * and calls the finish callback.
 */
namespace Tumbocraft.Services.Utils;

/// <summary>The library's form of the adaptive tween, in which each channel is an entity with its own callbacks.</summary>
public class TweenAdaptive : Component
{
    public float m_Delay;
    public int m_DelayUpdateFrames;
    public int m_DelayFixedUpdateFrames;
    public Action? m_FinishMethod;
    public Action? m_StartMethod;
    public Action? m_UpdateMethod;
    public bool m_FirstFrameAfterGo;
    public List<TweenAdaptiveEntityBase> m_Entities = [];

    public static TweenAdaptive Begin(Node go) => go.Get<TweenAdaptive>() ?? go.Add<TweenAdaptive>();

    /// <summary>The entity of this kind, with whatever was set on it; a clean one the first time.</summary>
    public T New<T>()
        where T : TweenAdaptiveEntityBase, new()
    {
        // Compares the exact type, so a subclass of T does not count as T.
        if (m_Entities.Find(entity => entity.GetType() == typeof(T)) is T known)
        {
            return known;
        }
        var made = new T();
        made.SetParent(this);
        // Reset supplies defaults that are not zero, such as a smoothing of 1, so it must run
        // before the caller sets anything.
        made.Reset();
        m_Entities.Add(made);
        return made;
    }

    public TweenAdaptive Delay(float d) => With(m_Delay = d);

    public TweenAdaptive DelayUpdateFrames(int d) => With(m_DelayUpdateFrames = d);

    public TweenAdaptive DelayFixedUpdateFrames(int d) => With(m_DelayFixedUpdateFrames = d);

    public TweenAdaptive StartMethod(Action? d) => With(m_StartMethod = d);

    public TweenAdaptive UpdateMethod(Action? d) => With(m_UpdateMethod = d);

    public TweenAdaptive FinishMethod(Action? d) => With(m_FinishMethod = d);

    public TweenAdaptive Go()
    {
        Enabled = true;
        m_FirstFrameAfterGo = true;
        return this;
    }

    public TweenAdaptive Stop()
    {
        // The entities stay in the list with their settings cleared, and New returns them again.
        Reset();
        Enabled = false;
        return this;
    }

    public void Reset()
    {
        ForEachEntity(entity => entity.Reset());
        m_Delay = m_DelayUpdateFrames = m_DelayFixedUpdateFrames = 0;
        m_FinishMethod = m_StartMethod = m_UpdateMethod = null;
        m_FirstFrameAfterGo = false;
    }

    public override void OnPhysicsStep()
    {
        if (m_DelayFixedUpdateFrames > 0)
        {
            m_DelayFixedUpdateFrames--;
        }
    }

    public override void OnLateFrame()
    {
        if (IsStillWaiting())
        {
            return;
        }
        if (m_FirstFrameAfterGo)
        {
            m_FirstFrameAfterGo = false;
            // Entities prepare themselves before any start callback can move the object.
            ForEachEntity(entity => entity.OnFirstFrameAfterGo());
            m_StartMethod?.Invoke();
            ForEachEntity(entity => entity.RunStartMethod());
        }

        ForEachEntity(entity => entity.Update());
        m_UpdateMethod?.Invoke();
        ForEachEntity(entity => entity.RunUpdateMethod());
        // Also true of an empty list, so a tween with no entities works as a delayed callback.
        if (m_Entities.TrueForAll(entity => entity.IsCompleted()))
        {
            // Kept aside because Stop clears it; called last so that it can set up and start a new
            // run.
            var finish = m_FinishMethod;
            Stop();
            finish?.Invoke();
        }
    }

    private bool IsStillWaiting()
    {
        // Frames are used up before seconds, while physics steps count down on their own in
        // OnPhysicsStep. With 2 frames, 0.05 s and a delta of 0.02, five calls wait and the sixth
        // runs.
        if (m_DelayUpdateFrames >= 1)
        {
            m_DelayUpdateFrames--;
            return true;
        }
        if (m_Delay > 0)
        {
            m_Delay -= Clock.Delta;
            return true;
        }
        return m_DelayFixedUpdateFrames > 0;
    }

    // By index, because an entity's callback may ask for a new entity.
    private void ForEachEntity(Action<TweenAdaptiveEntityBase> step)
    {
        for (var i = 0; i < m_Entities.Count; i++)
        {
            step(m_Entities[i]);
        }
    }

    private TweenAdaptive With<T>(T _) => this;
}
