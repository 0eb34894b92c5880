namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A puzzle panel: like a radio's buttons, only one of its keys stays down.</summary>
public class EnigmaButtonsManager : Component
{
    public EnigmaButton[] m_Buttons = [];

    public void CloseOtherButtons(EnigmaButton pressedButton)
    {
        foreach (var button in m_Buttons.Where(button => button != pressedButton))
        {
            button.TurnOff();
        }
    }
}
