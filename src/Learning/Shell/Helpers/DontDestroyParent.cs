namespace Marrowvale.Learning.Shell;

/// <summary>Keeps the parent of the first node that carries it through scene loads, and destroys every later one.</summary>
public sealed class DontDestroyParent : Component
{
    public static Node? instance;

    public override void OnCreate()
    {
        if (instance != null)
        {
            Node.Destroy();
            return;
        }

        instance = Node;
        Stage.Keep(Node.Parent ?? Node);
    }
}
