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
