namespace Marrowvale.Content.Learning.Hub.Home;

/// <summary>Keeps the videos list unseen during the moment in which it is woken at the start, without its backdrop.</summary>
public sealed class ShownOverCover : Component
{
    public Node Cover = null!;
    public Node Page = null!;

    public override void OnActivate() => Page.SetActive(Cover.IsActiveSelf);
}
