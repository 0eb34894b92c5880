using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Flies a trophy past the winner, who may take it before it is gone; then the next game begins.</summary>
public class RovidavCupInstanceCreator : ObjectInstanceCreator
{
    private const float SecondsToFanfare = 1.5f;

    /// <summary>The cup's parent, which the animation moves.</summary>
    public Node m_Destination = null!;
    public OptiTwoStateAnimation m_Animation = null!;
    public NumberTableBase m_NumberTable = null!;
    public Node m_Confetti = null!;

    /// <summary>The cheers for a goal on the right, and for one on the left.</summary>
    public ClipPlayer[] m_GoalAnimations = [];
    public int m_StickerIndex;

    /// <summary>The cup that is being shown.</summary>
    [Transient]
    public Node? m_Object;

    public void CreateCupIfPossible()
    {
        if (m_Object == null)
        {
            CreateObject();
        }
    }

    public override Node CreateObject()
    {
        var cup = m_Object = base.CreateObject();
        cup.SetParent(m_Destination);
        cup.LocalPosition = Vec3.Zero;
        cup.LocalAngles = Vec3.Zero;
        cup.Get<RovidavCupStickers>()?.SetSticker(m_StickerIndex);
        m_StickerIndex++;
        cup.Get<RovidavCupAnimator>()?.SetAnimation(true);

        m_Animation.SetAnimationEndMethod(_ => AnimationEnd());
        m_Animation.SetAnimationProcessMethod(AnimationProcess);
        m_Animation.Play(false, fast: true);
        m_Animation.Play(true, fast: false);
        m_Confetti.SetEmitting(true);
        CallLater(nameof(BallExits), SecondsToFanfare);
        Node.PlaySound(RovidavSounds.Fanfaras, SecondsToFanfare);
        return cup;
    }

    public void PlayGoal(bool right)
    {
        var cheer = m_GoalAnimations[right ? 0 : 1];
        cheer.Stop();
        cheer.Play();
    }

    /// <summary>The child has grabbed a cup, which need not be the one on show.</summary>
    public void Taken(ObjectBase obj)
    {
        if (obj.Node == m_Object)
        {
            StopFly(destruct: false, silent: false);
        }
    }

    public void BallExits()
    {
        if (RovidavBallBehaviourModel.InScene() is { } ball)
        {
            RovidavBallDownPlacementModel.ExitBall(ball);
        }
    }

    public void BallReturns() => RovidavBallBehaviourModel.InScene()?.ReturnBall();

    public override void PreSave() => StopFly(destruct: true, silent: false);

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        StopFly(destruct: true, silent: true);
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_StickerIndex };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_StickerIndex = saved.ValueI;
        }
    }

    private void AnimationProcess(float f) => StaticRunChilds<PhysicsBody>(m_Destination, body => body.Refresh());

    private void AnimationEnd() => StopFly(destruct: true, silent: false);

    private void StopFly(bool destruct, bool silent)
    {
        if (m_Object == null)
        {
            return;
        }

        // After a very short show, the ball would leave with nobody to call it back.
        CancelCall(nameof(BallExits));
        BallReturns();
        m_Confetti.SetEmitting(false);
        if (destruct)
        {
            SceneObjectHelper.SafeDestroyObject(m_Object);
        }

        m_Object = null;
        m_NumberTable.ClearResult(silent);
    }
}

/// <summary>The picture on a trophy, which differs from one to the next.</summary>
public class RovidavCupStickers : InteractableObject
{
    public Node[] m_Stickers = [];
    public int m_Index;

    public void SetSticker(int i)
    {
        m_Index = m_Stickers.Length == 0 ? i : i % m_Stickers.Length;
        Refresh();
    }

    public void Refresh()
    {
        for (var i = 0; i < m_Stickers.Length; i++)
        {
            m_Stickers[i].SetActive(i == m_Index);
        }
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_Index };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_Index = saved.ValueI;
            Refresh();
        }
    }
}

/// <summary>The rays, sparkles and swaying of a trophy that nobody has taken yet.</summary>
public class RovidavCupAnimator : InteractableObject
{
    public const string FlyClip = "CupFly";
    public const string IdleClip = "CupIdle";

    private const float FadeSeconds = 0.5f;

    public ClipPlayer m_FlyAnimation = null!;
    public Node m_CupParticles = null!;
    public Node m_CupRays = null!;

    private bool m_Taken;

    public override void OnActivate()
    {
        base.OnActivate();
        if (m_Taken)
        {
            SetAnimation(false);
        }
    }

    public override void PostLoad()
    {
        m_Taken = true;
        SetAnimation(false);
    }

    public void Taken()
    {
        if (!m_Taken)
        {
            m_Taken = true;
            SetAnimation(false);
        }
    }

    public void SetAnimation(bool e)
    {
        m_CupRays.SetActive(e);
        m_CupParticles.SetEmitting(e);
        m_FlyAnimation.CrossFade(e ? FlyClip : IdleClip, FadeSeconds);
    }
}
