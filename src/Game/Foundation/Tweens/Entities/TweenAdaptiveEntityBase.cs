namespace Tumbocraft.Services.Utils;

/// <summary>One channel of the library's adaptive tween.</summary>
public class TweenAdaptiveEntityBase
{
    public TweenAdaptive m_Parent = null!;

    public void SetParent(TweenAdaptive parent) => m_Parent = parent;

    /// <summary>Continues a chain on the owning tween.</summary>
    public TweenAdaptive Next() => m_Parent;

    public virtual void Reset() { }

    public virtual void Update() { }

    public virtual void OnFirstFrameAfterGo() { }

    public virtual void RunUpdateMethod() { }

    public virtual void RunStartMethod() { }

    public virtual bool IsCompleted() => true;

    public virtual Action? GetFinishMethod() => null;
}
