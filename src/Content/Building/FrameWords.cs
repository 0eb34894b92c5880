namespace Marrowvale.Content.Building;

/// <summary>The word for things that go by the state of others in every frame.</summary>
internal static class FrameWords
{
    /// <summary>
    /// Runs an action in each frame in which the node is in play, once routines and clips have moved things.
    /// </summary>
    public static void EachFrame(this Node node, Action action) => node.Add(() => new FrameAction { Action = action });

    private sealed class FrameAction : Component
    {
        public Action Action = null!;

        public override void OnLateFrame() => Action();
    }
}
