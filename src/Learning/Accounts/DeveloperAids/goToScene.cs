namespace Marrowvale.Learning.Accounts;

/// <summary>Lets a button load a scene by its index.</summary>
public sealed class goToScene : Component
{
    public void GoToScene(int i) => Stage.Load(i);
}
