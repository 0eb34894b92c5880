namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A field mouse's home, with the store that it fills.</summary>
public class MouseHome : AutomaticsGardensHome
{
    public SnapperHolder m_Objects = null!;
    public MouseHomeOwner m_HouseOwner;

    public SnapperHolder GetObjectsSnapperHolder() => m_Objects;

    public MouseHomeOwner GetHouseOwner() => m_HouseOwner;
}
