namespace Marrowvale.Game.Islands.Castle;

/// <summary>The states of the magic tree, whose crown starts the magic while it stands and is a handle otherwise.</summary>
public class MagicTreeBehaviourModel : CharacterBehaviourModel
{
    private const string BodyKey = "warp";

    public PhysicsBody m_HeadNormalBody = null!;
    public PhysicsBody m_HeadWarpBody = null!;

    private bool m_Warp;

    public MagicTreeBehaviourModel()
    {
        Add(PlacementStates.IdleGround, typeof(MagicTreeIdleStandingPlacementModel));
        Add(PlacementStates.IdleAfterMount, typeof(MagicTreeIdleAfterMountOrSnapPlacementModel));
        Add(PlacementStates.IdleAfterSnap, typeof(MagicTreeIdleAfterMountOrSnapPlacementModel));
    }

    public override void PostLoad()
    {
        base.PostLoad();
        SetWarp(m_Warp);
    }

    public void SetWarp(bool w)
    {
        m_Warp = w;
        m_HeadNormalBody.OrNull()?.EnableBy(!w, BodyKey);
        m_HeadWarpBody.OrNull()?.EnableBy(w, BodyKey);
    }

    /// <summary>Takes or gives up the lock on behalf of one of its resting states.</summary>
    internal void LockFor(PlacementModelBase state, bool locked) =>
        _ = locked ? LockBySession(state.HashKey()) : UnLockBySession(state.HashKey());
}

/// <summary>A state in which the magic tree can be held fast while it works its magic.</summary>
public interface IMagicTreeRest
{
    void Lock(bool l);
}

/// <summary>The magic tree stands on the ground, ready for a touch on its crown.</summary>
public class MagicTreeIdleStandingPlacementModel : CharacterIdleStandingPlacementModel, IMagicTreeRest
{
    private bool m_Locked;

    private MagicTreeBehaviourModel Tree => (MagicTreeBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        Tree.SetWarp(true);
    }

    public override void Destruct()
    {
        Tree.SetWarp(false);
        base.Destruct();
    }

    public override void RefreshActionAnimation()
    {
        if (!m_Locked)
        {
            base.RefreshActionAnimation();
        }
    }

    public void Lock(bool l) => Tree.LockFor(this, m_Locked = l);
}

/// <summary>The magic tree sits in a holder, where its magic works only if the place is marked for it.</summary>
public class MagicTreeIdleAfterMountOrSnapPlacementModel : CharacterIdleAfterMountOrSnapPlacementModel, IMagicTreeRest
{
    private bool m_Locked;

    private MagicTreeBehaviourModel Tree => (MagicTreeBehaviourModel)m_Parent;

    public override void Construct()
    {
        if (GetTransform().GetAllAbove<MagicTreePlaceMarker>(includeInactive: true).Length > 0)
        {
            Tree.SetWarp(true);
        }
        base.Construct();
    }

    public override void Destruct()
    {
        Tree.SetWarp(false);
        base.Destruct();
    }

    public override void RefreshActionAnimation()
    {
        if (!m_Locked)
        {
            base.RefreshActionAnimation();
        }
    }

    public void Lock(bool l) => Tree.LockFor(this, m_Locked = l);
}

/// <summary>Marks a holder in which the magic tree still works its magic.</summary>
public class MagicTreePlaceMarker : Component;

/// <summary>The magic tree's crown: at a touch the tree raises its branches and shows a tip among the leaves.</summary>
public class MagicTreeWarp : InteractableObject
{
    public const string Shut = "WarpZero";
    public const string Opening = "WarpIn";
    public const string Closing = "WarpOut";
    public const string Pose = "MagicWarp";

    private const float SecondsToOpen = 1;
    private const float SecondsToLoop = 1;

    public OptiListAnimation m_Animation = null!;
    public MagicTips m_MagicTips = null!;

    private bool m_Warp;
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Animation.Play(Shut);
        m_Audio = Node.PrepareLoop(MountainSounds.MagicTreeLoop);
    }

    public override void OnActivate()
    {
        StopWarp();
        if (m_Audio is not null)
        {
            m_Audio.Pause(true);
            SoundManager.Instance.DestroyEveryNotLoopedAudio(Node);
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        StartWarp();
    }

    public override void ResetState()
    {
        base.ResetState();
        StopWarp();
        m_Animation.Play(Shut);
        m_Audio?.Pause(true);
    }

    public void StartWarp()
    {
        if (m_Warp)
        {
            return;
        }

        m_Warp = true;
        m_Animation.Play(Opening);
        SetTrance(true);
        m_MagicTips.LoadScene();
        StartRoutine(AnimationMethod());
    }

    public void StopWarp()
    {
        if (!m_Warp)
        {
            return;
        }

        m_Warp = false;
        StopAllRoutines();
        m_Animation.Play(Closing);
        SetTrance(false);
        m_MagicTips.FinishScene();
    }

    private IEnumerator AnimationMethod()
    {
        yield return Wait.Seconds(SecondsToOpen);
        var seconds = m_MagicTips.StartScene();
        Node.PlaySound(MountainSounds.MagicTreeIn);
        yield return Wait.Seconds(SecondsToLoop);
        m_Audio?.Pause(false);
        yield return Wait.Seconds(seconds - SecondsToLoop);
        StopWarp();
        Node.PlaySound(MountainSounds.MagicTreeOut);
        m_Audio?.Pause(true);
    }

    /// <summary>In its trance the tree has no hand free and cannot be moved.</summary>
    private void SetTrance(bool entranced)
    {
        if (GetParentObject() is not { } tree)
        {
            return;
        }

        tree.Decide<RightHandDecisionType>(entranced);
        tree.Decide<LeftHandDecisionType>(entranced);
        (tree.Get<BehaviourModelBase>()?.GetCurModel() as IMagicTreeRest)?.Lock(entranced);
        tree.Run<CharacterAnimator>(animator => animator.SetMainAnimation(entranced ? Pose : CharacterAnimations.Idle));
    }
}
