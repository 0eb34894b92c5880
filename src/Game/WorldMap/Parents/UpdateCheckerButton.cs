namespace Marrowvale.Game.WorldMap.Parents;

/// <summary>What the update button does.</summary>
public class UpdateCheckerButton : Component
{
    public void OpenUpdatePage() => UpdateChecker.Instance.OpenPage();
}
