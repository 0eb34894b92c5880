namespace Marrowvale.Learning.Accounts;

/// <summary>An age on a small wheel with markers of its own. Confirming shows it, and stores nothing.</summary>
public sealed class PositionFinderLandscape : AgeWheelItem
{
    public Node Selector1 = null!;
    public Node Selector2 = null!;
    public Node Selector3 = null!;
    public UiButton continueAge = null!;
    public UiLabel ageContainer = null!;

    protected override (float, float, float) FontSizes => (48, 38, 32);

    public override void OnFirstFrame() => Mount(Selector1, Selector2, Selector3, continueAge);

    public override void OnAgeClick() => ageContainer.Text = m_Text.Text;
}
