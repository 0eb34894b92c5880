namespace Marrowvale.Game.WorldMap;

/// <summary>An island on the map: where it lies, where it is entered, and the routes that leave it.</summary>
public class MapIslandButtonBase : MapButtonBase
{
    public int m_ShipFloor;
    public float m_ShipX;
    public Node m_CenterTransform = null!;

    /// <summary>Where the camera looks when the player comes back from this island.</summary>
    public Node m_ShipTransform = null!;
    public Node? m_ShipPaths;

    /// <summary>The island's action. Only a follower calls it; a release on the button's own collider does not.</summary>
    public new virtual void Do() { }

    public virtual void SetZoom(float zoom) { }

    public void SetShipPaths(bool show) => m_ShipPaths.OrNull()?.SetActive(show);

    public int GetShipFloor() => m_ShipFloor;

    public float GetShipX() => m_ShipX;

    public int GetProjectIndex() => m_ProjectIndex;

    public Node GetCenterTransform() => m_CenterTransform;

    public Vec3 GetShipTransformPosition() => m_ShipTransform.Position;

    public Node? GetPaths() => m_ShipPaths;

    protected void SailHere()
    {
        GuiSounds.Click(Node);
        MapStartComponent.Instance.MoveTonIsland(m_ProjectIndex, Get<MapIslandButtonPass>());
    }
}

/// <summary>A free island that grows as a whole when the camera pulls away.</summary>
public class MapIslandButton : MapIslandButtonBase
{
    private const float Growth = 0.29f;

    private Vec3 m_InitialLocalScale;

    public override void OnCreate()
    {
        base.OnCreate();
        m_InitialLocalScale = Node.LocalScale;
    }

    public override void Do() => SailHere();

    public override void SetZoom(float zoom) => Node.LocalScale = MapZoom.Grown(m_InitialLocalScale, zoom, Growth);
}

/// <summary>An island that the ship sails to once the questions are answered.</summary>
public class MapIslandButtonAdvanced : MapIslandButtonBase
{
    public MapIslandButtonAdvancedSlave? m_AllPlay;

    public override void Do() => AskQuestions(CollectReward3);

    public override void SetZoom(float zoom) => m_AllPlay.OrNull()?.SetZoom(zoom);

    public void CollectReward3(string rewardId, float rewardAmount) => Collect(rewardId, SailHere);
}

/// <summary>A follower: the part of an island that is really tapped, and that passes the tap up to its button.</summary>
public class MapIslandButtonAdvancedSlave : MapClickCollider
{
    private const float Growth = 1.2f;

    public Node? m_AutoScaleTransform;

    private Vec3 m_InitialLocalScale;

    public override void OnCreate()
    {
        base.OnCreate();
        m_InitialLocalScale = m_AutoScaleTransform.OrNull()?.LocalScale ?? Vec3.One;
    }

    public override void Do() => GetAbove<MapIslandButtonBase>()?.Do();

    public void SetZoom(float zoom) =>
        m_AutoScaleTransform.OrNull()?.LocalScale = MapZoom.Grown(m_InitialLocalScale, zoom, Growth);
}

/// <summary>An island that the ship sails to without any questions.</summary>
public class MapIslandButtonCompleteFree : MapIslandButtonBase
{
    public MapIslandButtonAdvancedSlave? m_AllPlay;

    public override void Do() => SailHere();

    public override void SetZoom(float zoom) => m_AllPlay.OrNull()?.SetZoom(zoom);
}
