namespace Marrowvale.Learning.Accounts;

/// <summary>Lets a button load a scene by its name.</summary>
public sealed class MenuHandler : Component
{
    public void OnClickScene(string str) => Stage.Load(str);
}
