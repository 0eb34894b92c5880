namespace Marrowvale.Game.Characters;

/// <summary>A place on a character that wears or holds one thing, which hangs there as a direct child.</summary>
public class CharacterTrigger : InteractableObject
{
    /// <summary>Things that are thrown off land just in front of the wearer's feet.</summary>
    private const float LandingBelowFeet = 0.01f;

    [Transient]
    public Mount? m_MountedObject;

    public virtual bool CanMount(Mount? mount) => mount != null && mount.GetParentObject() != GetParentObject();

    /// <summary>Takes a thing, which glides into place; whatever was here falls.</summary>
    public virtual void Mount(Mount mount)
    {
        RunOnCharacter<DynamicScaler>(scaler => scaler.RescalePreservedTransforms());
        UnMountForcedAll();
        MountSilent(mount);
        mount.OnMounted(this);
    }

    /// <summary>Takes a thing at once and without effects.</summary>
    public virtual void FastMount(Mount m)
    {
        UnMountForcedAll();
        Mount(m);
        if (m.Get<BehaviourModelBase>() is not { m_CurModelType: PlacementStates.MountSnap } behaviour)
        {
            return;
        }

        if (behaviour.GetCurModel()?.GetParameters() is StandardMountSnapPlacementModelParams snap)
        {
            snap.ActionFinished = null;
        }

        behaviour.InstantFinalization();
    }

    /// <summary>Records the thing without moving it or telling it.</summary>
    public virtual void MountSilent(Mount mount)
    {
        m_MountedObject = mount;
        RecalcAnimation();
    }

    /// <summary>Throws the thing off, so that it falls to the wearer's feet.</summary>
    public virtual void UnMountForced(Mount mount)
    {
        UnMount(mount, false);
        var from = (mount.GetParentObject()?.Node ?? mount.Node).Position;
        var landing = new StandardForcedUnmountPlacementModelParams(from.WithY(HeightOfFeet() - LandingBelowFeet));
        mount.Run<BehaviourModelBase>(behaviour =>
        {
            behaviour.UnLockForced();
            behaviour.CreatePlacementModel(PlacementStates.UnMountForced, parameters: landing);
        });
    }

    public virtual void UnMount(Mount mount, bool force)
    {
        m_MountedObject = null;
        RecalcAnimation();
        mount.OnUnMounted(this);
    }

    /// <summary>The thing has arrived, and has played its own effects.</summary>
    public virtual void PlayEffects(Mount mount) { }

    public virtual void RecalcAnimation() { }

    /// <summary>The name of the mark inside a thing that is put on this trigger; empty for the thing's pivot.</summary>
    public virtual string GetTriggerTransformName() => "";

    public void UnMountForcedAll()
    {
        if (m_MountedObject != null)
        {
            UnMountForced(m_MountedObject);
        }
    }

    public Mount? GetMounted() => m_MountedObject.OrNull();

    public CharacterBase? GetParentCharacter() => GetParentObject()?.Get<CharacterBase>();

    public override void ResetState() => m_MountedObject = null;

    public override StateMicroSaveData? GetState() => m_MountedObject == null ? null : new StateMicroSaveData();

    public override void ApplyState(StateMicroSaveData data)
    {
        foreach (var mount in Node.ChildrenSnapshot().Select(child => child.Get<Mount>()).OfType<Mount>())
        {
            Adopt(mount);
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        foreach (var mount in Node.ChildrenSnapshot().SelectMany(child => child.GetAll<Mount>()).Where(CanMount))
        {
            Adopt(mount);
        }
    }

    /// <summary>Calls every <typeparamref name="T"/> on the root of the character, if the wearer is one.</summary>
    protected void RunOnCharacter<T>(Foundation.ComponentRunnerDelegate<T>.Run f)
        where T : class => GetParentCharacter()?.Run(f);

    private void Adopt(Mount mount)
    {
        MountSilent(mount);
        mount.OnMountedSilent(this);
    }

    private float HeightOfFeet()
    {
        var wearer = GetParentObject()?.Node ?? Node;
        return wearer.Position.Y
            + wearer.GetAll<ObjectBottom>().Sum(bottom => bottom.GetOffset(ObjectBottomType.Ground).Y);
    }
}

/// <summary>The ankle, which wears things that are tied round it.</summary>
public class CharacterLegTrigger : CharacterTrigger
{
    public const string Mark = "MLegTrans";

    public float m_LegWidth = 1;

    public override bool CanMount(Mount? mount) => mount is LegMount && base.CanMount(mount);

    public override string GetTriggerTransformName() => Mark;

    public override void MountSilent(Mount mount)
    {
        base.MountSilent(mount);
        (mount as LegMount)?.SetWidth(m_LegWidth);
    }
}

/// <summary>The neck, which wears a necklace ("neckle").</summary>
public class CharacterNeckleTrigger : CharacterTrigger
{
    public const string Mark = "MNeckleTrans";

    public override bool CanMount(Mount? mount) => mount is NeckleMount && base.CanMount(mount);

    public override string GetTriggerTransformName() => Mark;
}
