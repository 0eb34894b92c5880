namespace Marrowvale.Game.Kits;

/// <summary>The two looks of a hook: on is open, and off is closed.</summary>
public class ShipCompositorClutchOnOff : Component
{
    public Node m_On = null!;
    public Node m_Off = null!;

    public void SetOn(bool on)
    {
        m_On.SetActive(on);
        m_Off.SetActive(!on);
    }
}
