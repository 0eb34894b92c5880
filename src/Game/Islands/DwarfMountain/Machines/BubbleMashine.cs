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

        // One that a floor change caught half blown would stay small.
        cloud.LocalScale = Vec3.One;
        StaticRun<Cloud>(cloud, it => it.SaveOriginalZ());
        this.EnableBodiesBelow(cloud, true);
        StaticRun<BehaviourModelBase>(cloud, behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
    }
}
