namespace Marrowvale.Engine.Tree;

public abstract partial class Component
{
    private bool _enabled = true;
    private bool _activated;

    internal bool IsCreated { get; private set; }
    internal bool HadFirstFrame { get; set; }

    /// <summary>Whether the class overrides a callback, so that a system can skip those that do not.</summary>
    public bool Overrides(Callbacks callbacks) => (Kind.Callbacks & callbacks) != 0;

    public sealed override void DestroyNow()
    {
        if (!IsDying)
        {
            TearDown();
            Node.Remove(this);
            Bury();
        }
    }

    /// <summary>Its node has a new parent, or is the root of a new copy.</summary>
    internal virtual void OnReparented(bool keptWorldPose) { }

    internal void CatchUp()
    {
        CreateIfDue();
        SwitchIfDue();
    }

    internal void CreateIfDue()
    {
        if (!IsCreated && Node.IsActive && !IsDying)
        {
            IsCreated = true;
            Guard.Run(this, static component => component.OnCreate());
        }
    }

    /// <summary>Tells the component if it has started or stopped running since it last heard.</summary>
    internal void SwitchIfDue()
    {
        if (!IsCreated || _activated == IsRunning)
        {
            return;
        }
        _activated = !_activated;
        if (_activated)
        {
            FrameCallbacks.Join(this);
            Guard.Run(this, static component => component.OnActivate());
        }
        else
        {
            FrameCallbacks.Leave(this);
            Guard.Run(this, static component => component.OnDeactivate());
        }
    }

    internal void TearDown()
    {
        if (IsDying)
        {
            return;
        }
        IsDying = true;
        SwitchIfDue();
        if (IsCreated)
        {
            Guard.Run(this, static component => component.OnTearDown());
        }
        StopAllRoutines();
    }

    internal void Bury() => IsDying = IsGone = true;
}
