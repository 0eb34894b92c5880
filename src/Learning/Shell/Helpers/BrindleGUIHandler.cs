namespace Marrowvale.Learning.Shell;

/// <summary>Hides a part of the game's own buttons while the learning screens cover it.</summary>
public sealed class BrindleGUIHandler : Component
{
    public Node gui = null!;

    public override void OnFrame() => gui.SetActive(!BrindleUI.uienabled);
}
