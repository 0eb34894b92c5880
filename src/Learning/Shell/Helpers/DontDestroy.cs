namespace Marrowvale.Learning.Shell;

/// <summary>Keeps the first node that carries it through scene loads, and destroys every later one.</summary>
public sealed class DontDestroy : Component
{
    public static Node? instance;

    public override void OnCreate()
    {
        Stage.Keep(Node);
        if (instance != null)
        {
            Node.Destroy();
            return;
        }

        instance = Node;
    }
}
