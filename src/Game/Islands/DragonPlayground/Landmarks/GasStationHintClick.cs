namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A pointer on the fuel station's sign, which shows where its platform is.</summary>
public class GasStationHintClick : InteractableObject
{
    public GasStationHints m_Hint = null!;
    public int m_PlatformID;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Hint.ShowHint(m_PlatformID);
    }
}
