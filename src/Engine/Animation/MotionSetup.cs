namespace Marrowvale.Engine.Animation;

/// <summary>The short ways in which content gives a node its motion.</summary>
public static class MotionSetup
{
    /// <summary>Adds a clip player that plays the first clip whenever the node is activated.</summary>
    public static ClipPlayer Plays(this Node node, params MotionClip[] clips) =>
        node.Add<ClipPlayer>(player => player.Clips = [.. clips]);

    /// <summary>Adds a clip player that waits until code plays one of the clips.</summary>
    public static ClipPlayer CanPlay(this Node node, params MotionClip[] clips) =>
        node.Add<ClipPlayer>(player =>
        {
            player.Clips = [.. clips];
            player.PlaysOnActivate = false;
        });

    public static StateAnimator Follows(this Node node, StateGraph graph) =>
        node.Add<StateAnimator>(animator => animator.Graph = graph);
}
