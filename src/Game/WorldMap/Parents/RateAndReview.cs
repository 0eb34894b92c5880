namespace Marrowvale.Game.WorldMap;

/// <summary>The parts of a panel that asks for a rating.</summary>
public class RateAndReview : Component
{
    public string m_RateAndroidURL = StudioLinks.StorePage;
    public TweenTextColor? m_Fader;
    public Node m_Panel = null!;
    public UiButton m_YesButton = null!;
    public UiButton m_NoButton = null!;
    public UiButton m_NeverButton = null!;
    public UiLabel m_DynamicText = null!;
}
