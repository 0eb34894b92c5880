namespace Marrowvale.Engine.UI;

/// <summary>What the UI adds to every node.</summary>
public static class UiNodes
{
    extension(Node node)
    {
        /// <summary>The node's rectangle. A node that has none gets one.</summary>
        public UiRect UiRect => node.GetOrAdd<UiRect>();
    }

    /// <summary>The first enabled component of a kind on a node.</summary>
    internal static T? GetEnabled<T>(this Node node)
        where T : class
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is T match and Component { Enabled: true })
            {
                return match;
            }
        }

        return null;
    }
}
