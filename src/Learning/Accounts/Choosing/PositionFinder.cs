/*
 * Connects a wheel item to the markers and the button of DynamicOnBoardingManager when it is
 * activated, and writes the age to the preferences on a click or as a default.
 */
namespace Marrowvale.Learning.Accounts;

/// <summary>An age on the onboarding's wheel, which stores itself and its grade when it is confirmed.</summary>
public sealed class PositionFinder : AgeWheelItem
{
    public int initialFont = 100;
    public int midFont = 75;
    public int selectedFont = 60;
    public int currentAge;

    protected override (float, float, float) FontSizes => (initialFont, midFont, selectedFont);

    private static DynamicOnBoardingManager Manager => DynamicOnBoardingManager.Instance;

    public override void OnActivate() =>
        Mount(Manager.Selector1, Manager.Selector2, Manager.Selector3, Manager.continueAge);

    public override void OnAgeClick()
    {
        Manager.ageContainer.Text = m_Text.Text;
        SaveAge(m_Text.Text);
    }

    public void SaveAge(string age)
    {
        // The grade is derived from the same text and stored with the age, so change both together
        // or they will disagree.
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.SELECTEDGRADENO, Family.GetGrade(age));
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.SELECTEAGE, age);
    }

    public void SetDefaultAge(string age)
    {
        // The label is looked up even when inactive, so a default can be set on a hidden item.
        GetBelow<UiLabel>(includeInactive: true)!.Text = age;
        SaveAge(age);
    }
}
