using Marrowvale.Playthroughs.Media;

namespace Marrowvale.Playthroughs.Window;

/// <summary>Fills the window with the page that the launch link names.</summary>
public sealed class PageProbe : Component
{
    public override void OnFirstFrame() => WebViewTests.CreateFullScreenView().Load(Launch.Link);
}
