using Marrowvale.Learning.Hub;

namespace Marrowvale.Content.Learning;

/// <summary>Keeps the videos list unseen during the moment in which it is woken at the start.</summary>
public sealed class ShownOnceOpened : Component
{
    public HomeGameScreen Panel = null!;
    public Node Page = null!;

    public override void OnActivate() => Page.SetActive(Panel.Videos);
}
