namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The tank of an oil station, which pours a little when it is touched.</summary>
public class OilMountainClick : InteractableObject
{
    public OilStationSnapperHolder m_Holder = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Holder.TestStream();
    }
}
