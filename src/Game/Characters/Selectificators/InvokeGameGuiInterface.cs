namespace Marrowvale.Game.Characters;

/// <summary>A held thing that wants to hear when its holder goes into the tray and comes out again.</summary>
public interface InvokeGameGuiInterface
{
    void InvokeGui();

    void InvokeGame();
}
