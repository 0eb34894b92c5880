namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The states of the ground drill, which hammers by itself for as long as a character holds on.</summary>
public class DrillBehaviourModel : StandardDynamicBehaviourModel
{
    public const string DrillGravity = "DrillGravity";
    public const string DrillIdle = "DrillIdle";

    /// <summary>Where the drill's pivot is, seen from the ground, while it works.</summary>
    public Vec3 m_Displacement;
    public Node m_HandLevelTransform = null!;

    /// <summary>The handle.</summary>
    public SnapperHolder m_Snapper = null!;

    /// <summary>The part that bounces.</summary>
    public Node m_ModelTransform = null!;
    public ParticleEmitter m_Particles = null!;

    public DrillBehaviourModel()
    {
        Add(DrillGravity, typeof(DrillToolWorkingGravityPlacementModel));
        Add(DrillIdle, typeof(DrillToolWorkingIdlePlacementModel));
        Add(PlacementStates.PostDrag, typeof(DrillToolStandardGravityPlacementModel));
        Add(PlacementStates.IdleGround, typeof(DrillToolIdleGroundPlacementModel));
        Add(PlacementStates.UnMountForced, typeof(DrillToolUnmountPlacerModel));
    }

    public override void PostLoad() => m_ModelTransform.LocalPosition = Vec3.Zero;

    public Vec3 GetDisplacement() => m_Displacement;

    public Node GetHandLevelTransform() => m_HandLevelTransform;

    public Node GetModelTransform() => m_ModelTransform;

    public SnapperHolder GetSnapperHolder() => m_Snapper;

    public ParticleEmitter GetParticles() => m_Particles;

    public bool IsCharacterSnapped() => GetCharacter() != null;

    public Node? GetCharacter() => m_Snapper.GetAnySnappedSnapper()?.Node;

    /// <returns>False when nobody holds on, so that it has to fall like anything else.</returns>
    internal bool TryFallWithCharacter()
    {
        if (GetCharacter()?.Get<CharacterBase>() is not { } character)
        {
            return false;
        }

        CreatePlacementModel(DrillGravity, "", new DrillToolWorkingGravityPlacementModelParams(character));
        return true;
    }

    internal void PoseCharacter(Node? character)
    {
        if (m_Snapper is SnapperHolderAnimation handle)
        {
            character?.Get<CharacterAnimator>()?.SetMainAnimation(handle.GetStateName());
        }
    }

    internal void LevelCharacter()
    {
        // The spot is asked and not the holder, which would make a list in every frame.
        if (m_Snapper.GetSnapTransform(0).Children is [var character, ..])
        {
            character.LocalPosition = character.LocalPosition.WithZ(0);
        }
    }
}

/// <summary>Who holds on to the falling drill.</summary>
public class DrillToolWorkingGravityPlacementModelParams(CharacterBase character) : PlacementModelBaseParams
{
    public CharacterBase Character = character;
}

/// <summary>A ground drill that falls upright into place, with a character on its handle.</summary>
public class DrillToolWorkingGravityPlacementModel : StandardGravityPlacementModel
{
    internal const float UprightSeconds = 0.15f;

    private DrillBehaviourModel Tool => (DrillBehaviourModel)m_Parent;

    public override void Construct()
    {
        // The underside is that of a drill lying on its side; now it lands on its tip.
        var bottom = m_Parent.Get<ObjectBottom>()!;
        var lying = bottom.GetOffset(ObjectBottomType.Ground);
        bottom.SetOffset(-Tool.GetDisplacement());
        base.Construct();
        m_Rotation = Vec3.Zero;
        TweenAdaptive.Begin(GetTransform()).LocalRotation(m_Rotation, UprightSeconds).Go();
        Tool.PoseCharacter((m_Parameters as DrillToolWorkingGravityPlacementModelParams)?.Character.Node);
        bottom.SetOffset(lying);
    }

    public override void LateUpdate() => Tool.LevelCharacter();

    public override void FallFinished() => AllTweensFinished();

    public override void Finalization()
    {
        base.Finalization();
        // A character that was taken off during the fall found the drill locked, and could not stop it.
        m_Parent.CreatePlacementModel(
            Tool.IsCharacterSnapped() ? DrillBehaviourModel.DrillIdle : PlacementStates.PostDrag
        );
    }
}

/// <summary>A ground drill at work: it bounces in its dust, and its character with it.</summary>
public class DrillToolWorkingIdlePlacementModel : StandardIdlePlacementModel
{
    private const int StepsPerPuff = 4;
    private const float RampPerSecond = 3;
    private const float RadiansPerSecond = 30;
    private const float Height = 0.3f;
    private const float SettleSeconds = 0.3f;

    private bool m_Jump;
    private float m_Time;

    /// <summary>The share of the full height that it has worked up to.</summary>
    private float m_Interval;

    private DrillBehaviourModel Tool => (DrillBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        FreshTween()
            .LocalRotation(Vec3.Zero, DrillToolWorkingGravityPlacementModel.UprightSeconds)
            .FinishMethod(() => m_Jump = true)
            .Go();
        Tool.PoseCharacter(Tool.GetCharacter());
        Misc.EnableEmission(Tool.GetParticles(), true);
        SetProcessing(true);
    }

    public override void FixedUpdate()
    {
        if (m_Jump && AdvancedTime.Instance.GetFixedFrame() % StepsPerPuff == 0)
        {
            Tool.GetParticles().Play();
        }
    }

    public override void Update()
    {
        if (!m_Jump)
        {
            return;
        }

        m_Interval = Maths.MoveTowards(m_Interval, 1, RampPerSecond * Clock.Delta);
        m_Time += RadiansPerSecond * Clock.Delta;
        Tool.GetModelTransform().LocalPosition = new(0, m_Interval * (MathF.Sin(m_Time) * 0.5f + 0.5f) * Height, 0);
    }

    public override void LateUpdate() => Tool.LevelCharacter();

    public override void Destruct()
    {
        SetProcessing(false);
        base.Destruct();
        if (Tool.GetModelTransform().OrNull() is { } model)
        {
            TweenAdaptive.Begin(model).Stop().LocalPosition(Vec3.Zero, SettleSeconds).Go();
            Misc.EnableEmission(Tool.GetParticles(), false);
        }
    }
}

/// <summary>The fall of a ground drill that has been let go, with or without somebody holding on.</summary>
public class DrillToolStandardGravityPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        if (!((DrillBehaviourModel)m_Parent).TryFallWithCharacter())
        {
            base.Construct();
        }
    }
}

/// <summary>A ground drill at rest, which goes to work if somebody holds on.</summary>
public class DrillToolIdleGroundPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        if (((DrillBehaviourModel)m_Parent).IsCharacterSnapped())
        {
            m_Parent.CreatePlacementModel(DrillBehaviourModel.DrillIdle);
            return;
        }

        base.Construct();
    }
}

/// <summary>The fall of a ground drill that has been knocked out of somebody's arms.</summary>
public class DrillToolUnmountPlacerModel : StandardForcedUnmountPlacementModel
{
    public override void Construct()
    {
        if (!((DrillBehaviourModel)m_Parent).TryFallWithCharacter())
        {
            base.Construct();
        }
    }
}

/// <summary>The ground drill's handle, from which a character of any height hangs by the hands.</summary>
public class DrillCharacterSnapperHolder : SnapperHolderAnimation
{
    /// <summary>Where the hands go.</summary>
    public Vec3 m_Displacement;

    /// <summary>The body by which characters take hold, which is off while somebody does.</summary>
    public PhysicsBody m_SnapperBody = null!;
    public GroundDrill m_GroundDrill = null!;

    public override void OnActivate()
    {
        if (GetAnySnappedSnapper() is { } snapper)
        {
            StartSync(snapper);
        }
    }

    /// <summary>The drill is brought to a character, never a character to the drill.</summary>
    public override bool CanSnap(Snapper snapper) => false;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        StartSync(snapper);
        m_SnapperBody.EnableBy(false, this.HashKey());
        // After a load, a drill that was put away must stay in the tray.
        if (m_GroundDrill.Get<ObjectToGUIBase>() is { m_InGui: true })
        {
            return;
        }

        m_GroundDrill.Get<DrillBehaviourModel>()!.TryFallWithCharacter();
        m_GroundDrill.GetDrillAudio()?.Pause(false);
        m_GroundDrill.GetDrillSmashLoopAudio()?.Pause(false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        StopAllRoutines();
        m_SnapperBody.EnableBy(true, this.HashKey());
        m_GroundDrill.StopAllAudio();
        m_GroundDrill.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
    }

    private void StartSync(Snapper snapper)
    {
        StopAllRoutines();
        StartRoutine(Sync(snapper.Node, snapper.Get<CharacterScelet>()?.m_LeftTrigger?.Node));
    }

    private IEnumerator Sync(Node character, Node? hand)
    {
        while (character != null && hand != null)
        {
            var lift = Maths.DivideOrZero(character.Position.Y - hand.Position.Y, character.WorldScale.Y);
            foreach (var spot in m_SnapTransforms)
            {
                spot.LocalPosition = m_Displacement + Vec3.Up * lift;
            }

            yield return null;
        }
    }
}

/// <summary>The dwarves' road drill, which hammers while it is pressed and throws up dust from the ground.</summary>
public class GroundDrill : InteractableObject
{
    public const string m_IdleAnimation = "GroundDrill_Idle";
    public const string m_ProcesseAnimation = "GroundDrill_Process";
    private const int DustPerBlow = 10;

    public ClipPlayer m_Animation = null!;

    /// <summary>The dust at the tip.</summary>
    public ParticleEmitter m_Particles = null!;

    /// <summary>The handle, which holds a character.</summary>
    public SnapperHolder m_DrillCSH = null!;

    private AudioElement? m_DrillEngine;
    private AudioElement? m_DrillSmashLoop;

    public override void Init()
    {
        base.Init();
        m_DrillEngine = Node.PrepareLoop(MountainSounds.Floor1.AsphaltDrill);
        m_DrillSmashLoop = Node.PrepareLoop(MountainSounds.Floor1.AsphaltDrillSmashLoop);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Animation.Play(m_ProcesseAnimation);
        m_DrillEngine?.Pause(false);
        m_DrillSmashLoop?.Pause(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        m_Animation.Play(m_IdleAnimation);
        if (m_DrillCSH.GetAnySnappedSnapper() == null)
        {
            StopAllAudio();
        }
        else
        {
            m_DrillSmashLoop?.Pause(false);
        }
        base.ActionUp(mousePosition);
    }

    public override void AnimationKeyFrame(string key)
    {
        base.AnimationKeyFrame(key);
        if (ColliderQuery.At(m_Particles.Node.Position.XY, GroundLayers.GroundMask) != null)
        {
            m_Particles.Emit(DustPerBlow);
            Node.PlaySound(MountainSounds.Floor1.AsphaltDrillSmash);
        }
    }

    public void StopAllAudio()
    {
        m_DrillEngine?.Pause(true);
        m_DrillSmashLoop?.Pause(true);
    }

    public AudioElement? GetDrillAudio() => m_DrillEngine;

    public AudioElement? GetDrillSmashLoopAudio() => m_DrillSmashLoop;
}

/// <summary>Hands the ground drill to a character: a giant carries it, and anybody else is carried by it.</summary>
public class DrillToolMount : BodyMount
{
    public SnapperHolder m_SnapperHolder = null!;

    public override bool CanBeMounted(CharacterTrigger ct) =>
        m_SnapperHolder.GetAnySnappedSnapper() == null && base.CanBeMounted(ct);

    public override void OnMounted(CharacterTrigger trigger)
    {
        if (trigger is not CharacterTriggerBody body || body.CanFullAccept(this) == BodyMountResult.Accept)
        {
            base.OnMounted(trigger);
            return;
        }

        // The body has noted the drill as its own already, and would keep its hands full for good.
        trigger.UnMount(this, false);
        // A character that another finger holds, or that is still falling, cannot be taken from there.
        if (
            trigger.GetParentCharacter() is { } character
            && character.Get<BehaviourModelBase>()?.GetLockSession() == ""
        )
        {
            character.Run<Snapper>(m_SnapperHolder.Snap);
        }
    }
}

/// <summary>Silences the ground drill in the tray.</summary>
public class GroundDrillSelectificator : SelificatorBase
{
    public override void SetGui() => RunChilds<GroundDrill>(drill => drill.StopAllAudio());
}
