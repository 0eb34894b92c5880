namespace Marrowvale.Game.WorldMap;

/// <summary>What the update button does.</summary>
public class UpdateCheckerButton : Component
{
    public void OpenUpdatePage() => UpdateChecker.Instance.OpenPage();
}
