namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The machine that blows a little cloud at every touch.</summary>
public class BubbleMashine : ObjectInstanceCreator
{
    public const string ProcessClip = "BubbleMachineProcess";
    public const string IdleClip = "BubbleMachineIdle";
    public const string CreateKey = "Create";
    public const string ReleaseKey = "Release";
    private const int NearestDepth = 10;
    private const int Depths = 5;

    public ClipPlayer m_Animation = null!;

    /// <summary>Where a cloud waits while it is blown up.</summary>
    public Node m_CloudParent = null!;

    /// <summary>The floor that its clouds belong to. They show only while that floor does.</summary>
    public int m_CloudFloor = 2;

    public override void OnActivate() => AnimationKeyFrame(ReleaseKey);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (!m_Animation.IsAnyPlaying)
        {
            Node.PlaySound(MountainSounds.Floor3.CloudsMachine);
        }
        m_Animation.Play(ProcessClip);
    }

    public override Node? CreateObjectInstance(Vec3 mousePosition, int fingerIndex) => null;

    public override void AnimationKeyFrame(string key)
    {
        if (key == CreateKey)
        {
            BlowUp();
        }
        else if (key == ReleaseKey)
        {
            m_Animation.Play(IdleClip);
            LetGo();
        }
    }

    private void BlowUp()
    {
        var cloud = CreateObject();
        cloud.SetParent(m_CloudParent, keepWorldPose: false);
        cloud.LocalPosition = Vec3.Zero;
        this.EnableBodiesBelow(cloud, false);
    }

    private void LetGo()
    {
        if (m_CloudParent.Children is not [var cloud, ..])
        {
            return;
        }
        cloud.SetParent(DestinationManager.Instance.m_FloorDynamicObjects[m_CloudFloor]);
        cloud.LocalPosition += Vec3.Back * (m_Index % Depths + NearestDepth);

        // A cloud that a change of floor caught half blown would stay small.
        cloud.LocalScale = Vec3.One;
        StaticRun<Cloud>(cloud, it => it.SaveOriginalZ());
        this.EnableBodiesBelow(cloud, true);
        StaticRun<BehaviourModelBase>(cloud, behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
    }
}

/// <summary>A little cloud from the bubble machine: it rains or shines in a finger, and flies off when left alone.</summary>
public class Cloud : InteractableObject
{
    private const float SecondsOfLife = 10;
    private const float SecondsBetweenRefreshes = 1;
    private const float FlightHeight = 5;

    public bool m_CrossFadeAnimation;
    public ClipPlayer m_Animation = null!;

    /// <summary>The clip while it is touched.</summary>
    public string m_AnimationName = "";
    public string m_AnimationIdleName = "";
    public PhysicsSingleCircle m_Collider = null!;
    public SoundType m_CloudSound;
    public float m_OriginalZ;
    private Routine? m_DestroyRoutine;
    private AudioElement? m_CloudAudio;

    /// <summary>The bubble machine calls this before the engine does.</summary>
    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        StartTimers();
        m_CloudAudio ??= Node.PrepareLoop(m_CloudSound);
        Node.LocalScale = Vec3.One;
    }

    /// <summary>Routines die with the floor, and the cloud would stay for ever.</summary>
    public override void OnActivate() => StartTimers();

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_CloudAudio?.Pause(false);
        m_Animation.Play(m_AnimationName);
        StopRoutine(m_DestroyRoutine);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Animation.CrossFade(m_AnimationIdleName, m_CrossFadeAnimation ? ClipPlayer.DefaultFade : 0);
        StartTimers();
        m_CloudAudio?.Pause(true);
    }

    public override void PreSave()
    {
        Run<DynamicObject>(cloud => cloud.Disable());
        Node.Destroy();
        base.PreSave();
    }

    public void SaveOriginalZ() => m_OriginalZ = Node.LocalPosition.Z;

    public float GetOriginalZ() => m_OriginalZ;

    private void StartTimers()
    {
        StopAllRoutines();
        StartRoutine(KeepTouchable());
        m_DestroyRoutine = StartRoutine(Delayed(FlyOff, SecondsOfLife));
    }

    private IEnumerator KeepTouchable()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenRefreshes);
            m_Collider.Refresh();
        }
    }

    private void FlyOff() =>
        Get<RandomZigZagEntity>()
            ?.SetFinalPosition(Node.Position + Vec3.Up * FlightHeight, () => SceneObjectHelper.SafeDestroyObject(Node));
}
