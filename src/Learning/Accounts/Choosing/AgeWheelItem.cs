/*
 * Sizes each age by its height on screen and lets the one in the middle answer the confirm button.
 * Mount stores the button and the heights of three markers, and OnPhysicsStep compares the item's
 * own height with them, subscribing or unsubscribing OnAgeClick. PositionFinder mounts itself on
 * activation and saves the age with its grade.
 */
namespace Marrowvale.Learning.Accounts;

/// <summary>An age on the wheel: it grows towards the middle, and there it answers the confirm button.</summary>
public abstract class AgeWheelItem : AccountComponent
{
    // In screen pixels, above and below a marker.
    private const float Band = 40;

    protected UiButton myBtn = null!;
    protected UiLabel m_Text = null!;
    protected float y;

    private float selectorPos1;
    private float selectorPos2;
    private float selectorPos3;
    private UiButton? _confirm;

    protected abstract (float Middle, float Near, float Far) FontSizes { get; }

    public abstract void OnAgeClick();

    public override void OnPhysicsStep()
    {
        y = Node.Position.Y;
        // Removed on each step before it may be added again, so an item resting in the middle is
        // subscribed once and one that has left it no longer answers.
        _confirm?.Clicked.Remove(OnAgeClick);
        if (MathF.Abs(y - selectorPos1) <= Band)
        {
            m_Text.FontSize = FontSizes.Middle;
            _confirm?.Clicked.Add(OnAgeClick);
        }
        else
        {
            // With markers at 400, 300 and 200, a height of 310 is in the middle, 430 is near and
            // 450 is far.
            m_Text.FontSize = y >= selectorPos3 - Band && y <= selectorPos2 + Band ? FontSizes.Near : FontSizes.Far;
        }
    }

    /// <summary>
    /// Without this, a destroyed item could still answer the shared button.
    /// </summary>
    public override void OnTearDown() => _confirm?.Clicked.Remove(OnAgeClick);

    /// <summary>
    /// Must run before the first physics step, which needs m_Text. Marker heights are read once, so
    /// later moves of the markers go unnoticed.
    /// </summary>
    protected void Mount(Node middle, Node above, Node below, UiButton confirm)
    {
        y = Node.Position.Y;
        myBtn = Get<UiButton>()!;
        m_Text = myBtn.GetBelow<UiLabel>()!;
        selectorPos1 = middle.Position.Y;
        selectorPos2 = above.Position.Y;
        selectorPos3 = below.Position.Y;
        _confirm = confirm;
    }
}

/// <summary>An age on the onboarding's wheel, which stores itself and its grade when it is confirmed.</summary>
public sealed class PositionFinder : AgeWheelItem
{
    public int initialFont = 100;
    public int midFont = 75;
    public int selectedFont = 60;
    public int currentAge;

    /// <summary>
    /// Going by use, initialFont is the size in the middle and selectedFont the size farthest out.
    /// </summary>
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
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.SELECTEDGRADENO, Family.GetGrade(age));
        BrindlePlayerPrefs.SavePrefs(BrindleConstants.SELECTEAGE, age);
    }

    public void SetDefaultAge(string age)
    {
        // Looks the label up itself, so it works before Mount has set m_Text.
        GetBelow<UiLabel>(includeInactive: true)!.Text = age;
        SaveAge(age);
    }
}
