namespace Marrowvale.Game.Objects;

/// <summary>One state of an object, such as being dragged, falling or resting; by itself a state that does nothing.</summary>
[Transient]
public class PlacementModelBase : Identified
{
    /// <summary>What the caller of this switch passed.</summary>
    public PlacementModelBaseParams? m_Parameters;

    /// <summary>What the state's row in the table holds.</summary>
    public PlacementModelBaseParams? m_CtrParameters;
    public BehaviourModelBase m_Parent = null!;
    public bool m_Destructed;
    public PostDragResolver? m_PostDragResolver;

    public virtual Node GetTransform() => m_Parent.Node;

    public virtual void Construct() { }

    public virtual void InputActionDown(Vec2 worldPos, int index) { }

    public virtual void InputActionStay(Vec2 worldPos) { }

    public virtual void InputActionUp(Vec2 worldPos) { }

    /// <summary>Jumps to where the model was taking the object and has the next state do the same.</summary>
    public virtual void InstantFinalization() { }

    public virtual string GetState() => "";

    public virtual void ApplyState(string state) { }

    /// <summary>A character's decision changed: pick the animation that suits this state again.</summary>
    public virtual void RefreshActionAnimation() { }

    public virtual void FixedUpdate() { }

    public virtual void Update() { }

    public virtual void LateUpdate() { }

    /// <summary>Undoes what the model set going. It must not switch state.</summary>
    public virtual void Destruct() => m_Destructed = true;

    /// <summary>Whether the finger on this object also drags the camera.</summary>
    public virtual bool ByPassToCamera() => false;

    public void SetParameters(PlacementModelBaseParams? parameters) => m_Parameters = parameters;

    public PlacementModelBaseParams? GetParameters() => m_Parameters;

    public void SetCtrParameters(PlacementModelBaseParams? parameters) => m_CtrParameters = parameters;

    public void SetParent(BehaviourModelBase parent) => m_Parent = parent;

    public BehaviourModelBase GetParent() => m_Parent;

    public bool IsDestructed() => m_Destructed;

    public PostDragResolver? GetPostDragResolver() => m_PostDragResolver;

    public void Run<T>(Foundation.ComponentRunnerDelegate<T>.Run? f)
        where T : class => m_Parent.Run(f);

    public void RunChilds<T>(Foundation.ComponentRunnerDelegate<T>.Run? f)
        where T : class => m_Parent.RunChilds(f);

    public static Vec3 SetZet(Vec3 p, float z) => p.WithZ(z);

    /// <summary>Starts or stops the three update calls. An object has one driver, of the model that asked last.</summary>
    public void SetProcessing(bool p)
    {
        foreach (var driver in m_Parent.GetAll<PlacementUpdate>())
        {
            driver.Set(null, null, null);
            driver.Destroy();
        }

        if (p)
        {
            m_Parent.Node.Add<PlacementUpdate>().Set(FixedUpdate, Update, LateUpdate);
        }
    }
}

/// <summary>The base of the plain records that tell a placement model what to do; they are never saved.</summary>
public class PlacementModelBaseParams;

/// <summary>Drives a placement model while it asks for it, so that resting objects cost nothing in a frame.</summary>
public class PlacementUpdate : Component
{
    private NoArgumentDelegate? m_FU;
    private NoArgumentDelegate? m_U;
    private NoArgumentDelegate? m_LU;

    public void Set(NoArgumentDelegate? fu, NoArgumentDelegate? u, NoArgumentDelegate? lu)
    {
        m_FU = fu;
        m_U = u;
        m_LU = lu;
    }

    public override void OnPhysicsStep() => m_FU?.Invoke();

    public override void OnFrame() => m_U?.Invoke();

    public override void OnLateFrame() => m_LU?.Invoke();
}
