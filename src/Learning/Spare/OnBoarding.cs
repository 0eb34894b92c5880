namespace Brindle.OnBoarding;

// Pages, rows and panels whose task another has.

/// <summary>A page that only holds the parts of an age wheel. The flow asks for the age on another.</summary>
public sealed class DynamicOnBoardingAge : DynamicOnBoardingPanels
{
    public Node? Selector1;
    public Node? Selector2;
    public Node? Selector3;
    public UiButton? continueAge;
    public UiLabel? ageContainer;
}

/// <summary>A page for the child's name. The flow leaves that question to the home screen.</summary>
public sealed class DynamicOnBoardingEnterName : DynamicOnBoardingPanels;
