namespace Brindle.OnBoarding;

/// <summary>A page that only holds the parts of an age wheel. The flow asks for the age on another.</summary>
public sealed class DynamicOnBoardingAge : DynamicOnBoardingPanels
{
    public Node? Selector1;
    public Node? Selector2;
    public Node? Selector3;
    public UiButton? continueAge;
    public UiLabel? ageContainer;
}
