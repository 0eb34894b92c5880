namespace Brindle.OnBoarding;

/// <summary>A page for the child's name. The flow leaves that question to the home screen.</summary>
public sealed class DynamicOnBoardingEnterName : DynamicOnBoardingPanels;
