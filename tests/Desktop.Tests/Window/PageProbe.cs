using Marrowvale.Desktop.Tests.Media;

namespace Marrowvale.Desktop.Tests.Window;

/// <summary>Fills the window with the page that the launch link names.</summary>
public sealed class PageProbe : Component
{
    public override void OnFirstFrame() => WebViewTests.CreateFullScreenView().Load(Launch.Link);
}
