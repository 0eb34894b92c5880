namespace Marrowvale.Game.Kits;

/// <summary>Lets a snowman stand in the station, and counts it for as long as it is out of the station.</summary>
public class SnowmanCompositionRootSnapper : Snapper
{
    private static SnowmanRegistrator? Snowmen => RegisterManager.Find<SnowmanRegistrator>();

    public override void PostLoad()
    {
        base.PostLoad();
        SetPhysicsSingleRooted(true);
        RegisterSnowman(GetSnapperHolder());
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        Snowmen?.Unregister(this.HashKey());
    }

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        RegisterSnowman(snapperHolder);
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        RegisterSnowman(null);
    }

    public void RegisterSnowman(SnapperHolder? holder)
    {
        if (holder is SnowmanConstructorSH)
        {
            Snowmen?.Unregister(this.HashKey());
        }
        else
        {
            Snowmen?.Register(this.HashKey(), Node);
        }
    }

    /// <summary>On, a finger on any part takes the snowman; off, it takes that part.</summary>
    public void SetPhysicsSingleRooted(bool on)
    {
        if (on)
        {
            SnowmanShapes.SetRoots(Node, PhysicsBodyType.Click, Node);
        }
        else
        {
            RunChilds<SnowmanObjectType>(part => part.SetRooted());
        }
    }

    public void SetRootedForDisplacement(Node t) => SnowmanShapes.SetRoots(Node, PhysicsBodyType.Click, t);
}

/// <summary>A snowman answers nearly everything with a laugh.</summary>
public class SnowmanEmotions : CharacterEmotions
{
    public override MotionClip? GetClipByType(string name) =>
        base.GetClipByType(name is "Fire" or "Open" or "Eat" or "Neutral" or "Drink" ? name : "Laugh");
}

/// <summary>A snowman's eyes, on which glasses stay only once there is more of it than an outline.</summary>
public class SnowmanGlassesTrigger : CharacterFaceTrigger
{
    public override bool CanMount(Mount? mount) =>
        base.CanMount(mount)
        && GetParentObject() is { } snowman
        && Array.Exists(snowman.GetAllBelow<SnowmanObjectType>(), part => !part.m_Template);
}
