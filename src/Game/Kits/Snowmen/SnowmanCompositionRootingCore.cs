namespace Marrowvale.Game.Kits;

/// <summary>Lets a snowman be touched as one thing, or part by part.</summary>
public class SnowmanCompositionRootingCore : InteractableObject
{
    /// <summary>Where glasses wait while they are off the face.</summary>
    public Node m_FaceTransform = null!;
    public CharacterFaceTrigger? m_FaceTrigger;

    public override void PostLoad()
    {
        base.PostLoad();
        DoSnowman();
    }

    public override void PreSave() { }

    public override void PostSave() { }

    public void DoParts()
    {
        MoveFaceOnHead();
        EngineLog.Info("DoParts snowmen");
        SnowmanShapes.SetRoots(Node, PhysicsBodyType.DynamicInteraction, null);
        SetRootedForDisplacement(null);
    }

    public void DoSnowman()
    {
        Log.Info("DoSnowman");
        SnowmanShapes.SetRoots(Node, PhysicsBodyType.DynamicInteraction, Node);
        SetRootedForDisplacement(Node);
    }

    public void SetRootedForDisplacement(Node? d) => SnowmanShapes.SetRoots(Node, PhysicsBodyType.Click, d);

    public void MoveFaceOnHead()
    {
        if (FindFace() is { } face)
        {
            Array.ForEach(m_FaceTransform.GetAllBelow<FaceMount>(), face.FastMount);
        }
    }

    public void MoveFaceToObject()
    {
        if (FindFace() is not { } face || face.GetMounted() is not { } glasses)
        {
            return;
        }

        face.UnMountForced(glasses);
        var owner = glasses.GetParentObject()!.Node;
        owner.LocalPosition = Vec3.Zero;
        owner.LocalRotation = Quat.Identity;
        owner.LocalScale = Vec3.One;
        StaticRun<BehaviourModelBase>(
            owner,
            behaviour =>
            {
                behaviour.UnLockForced();
                behaviour.CreatePlacementModel("");
            }
        );
    }

    private CharacterFaceTrigger? FindFace()
    {
        if (m_FaceTrigger == null)
        {
            RunChildsObjectScope<CharacterFaceTrigger>(face => m_FaceTrigger = face);
        }
        return m_FaceTrigger.OrNull();
    }
}
