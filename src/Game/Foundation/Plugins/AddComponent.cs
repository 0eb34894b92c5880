namespace Marrowvale.Game.Foundation;

/// <summary>Makes each direct child a part of the GUI, by giving it the rectangle in which the GUI draws it.</summary>
public class AddComponent : Component
{
    public override void OnFirstFrame()
    {
        foreach (var child in Node.ChildrenSnapshot())
        {
            child.GetOrAdd<UiRect>();
        }
    }
}
