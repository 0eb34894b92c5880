using Marrowvale.Learning.Accounts;

namespace Brindle.OnBoarding;

/// <summary>An onboarding page with a scrolling list to choose from, and a way back.</summary>
public abstract class ChoicePage : DynamicOnBoardingPanels
{
    public List<Node> instantiatedGO = [];

    /// <summary>1 once the scrolling has been reported.</summary>
    public int scrolled;

    protected abstract EventName ScrollEvent { get; }

    public abstract void InstantiateTemplateObject();

    public abstract void OnClickContinueButton();

    public abstract void OnClickBackButton();

    public override void OnClickContinue() => OnClickContinueButton();

    public override void OnClickBack() => OnClickBackButton();

    public override void DeleteTemplates(bool value)
    {
        base.DeleteTemplates(value);
        DestroyAll(instantiatedGO);
    }

    public void OnScrollCallBack()
    {
        if (scrolled == 0)
        {
            scrolled = 1;
            LogOnboarding(ScrollEvent);
        }
    }

    public void HideError() => HideErrorGo();

    protected void RefuseChoice(string key)
    {
        Refuse(key);
        CallLater(HideError, ErrorSeconds);
    }
}
