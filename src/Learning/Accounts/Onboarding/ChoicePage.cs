/*
 * Provides the onboarding pages on which a child picks from a list, with shared handling of
 * scrolling, refusals and cleanup in ChoicePage. The two fetch callbacks build the items from
 * parallel lists in Facade and subscribe to scrolling. Continue checks the stored choice, saves
 * the screen, logs and calls Turn; back logs and turns the other way. Leaving the interests
 * prepares the subject page through HandleSubjectToShow, which hides unsuitable items or moves
 * straight on, so the age must be known by then.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;

namespace Brindle.OnBoarding;

/// <summary>An onboarding page with a scrolling list to choose from, and a way back.</summary>
public abstract class ChoicePage : DynamicOnBoardingPanels
{
    /// <summary>
    /// The items this page has spawned. DeleteTemplates destroys them, so anything else that holds
    /// these nodes must not outlive the page's templates.
    /// </summary>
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
        // OnScrollAction can fire many times during one swipe; the flag lets only the first call
        // through to the log.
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
        // The message takes itself away after ErrorSeconds, so callers only need to return after
        // refusing.
        CallLater(HideError, ErrorSeconds);
    }
}

/// <summary>Asks what the child likes; at least one thing must be ticked.</summary>
public sealed class DynamicOnBoardingSelectInterest : ChoicePage
{
    private const string ScreenName = BrindleScreenNames.SelectInterestScreen;

    protected override EventName ScrollEvent => EventName.Interests_scroll;

    public override void PlayerInterestFetch(string data)
    {
        // The items come from Facade and not from the argument, so Facade's lists must be filled
        // before this callback.
        InstantiateTemplateObject();
        OnScrollAction += OnScrollCallBack;
    }

    public override void InstantiateTemplateObject()
    {
        // The three lists are matched by position and end with the shortest: five pictures, five
        // names and four ids give four items.
        foreach (
            var (picture, name, id) in Facade
                .InterestImagesUrl()
                .Zip(Facade.InterestDisplayNames(), Facade.InterestIDS())
        )
        {
            var item = AddItem(name, picture);
            item.Id = id;
            instantiatedGO.Add(item.Node);
            // Defaults are ticked only while no interests are stored, so they don't add to a
            // choice the child has already made.
            if (Facade.IsDefaultInterest(id) && OnboardingChoices.Interests == "")
            {
                item.Tick();
            }
        }
        ShowLoginText(BrindleDynamicJsonKeys.Onboarding_Interest_LoginText);
    }

    public override void OnClickContinueButton()
    {
        if (OnboardingChoices.Interests == "")
        {
            RefuseChoice(BrindleDynamicJsonKeys.Account_Player_KEY_SELECT_INTEREST);
            return;
        }
        LastSavedOnBoardingScreen(panelName);
        LogOnboardingFrom(
            ScreenName,
            EventName.Interests_continueClk,
            new() { [BrindleEventParameters.selected_interest] = OnboardingChoices.Interests }
        );
        // Only a subject page among the results of Turn is prepared. HandleSubjectToShow comes
        // first and may already move on to the next page; the suggestion is still made afterwards.
        foreach (var page in Turn(INTEREST, SUBJECTS).OfType<DynamicOnBoardingSubject>())
        {
            page.HandleSubjectToShow();
            SuggestSubject();
        }
    }

    public override void OnClickBackButton()
    {
        LogOnboardingFrom(ScreenName, EventName.Interests_backClk);
        Turn(INTEREST, PICKGRADE, EventName.AgeScreen_Reached);
    }

    private static void SuggestSubject()
    {
        // Label and identifier are needed together, so a default subject is chosen if just one of
        // them is missing.
        if (OnboardingChoices.SubjectLabel != "" && OnboardingChoices.SubjectIdentifier != "")
        {
            return;
        }
        Manager.ByDefaultSubject();
        if (OnboardingChoices.IsPreschoolAge)
        {
            LogOnboardingFrom(ScreenName, EventName.PickSubject_reached);
        }
    }
}

/// <summary>Asks what a young child should learn. For an older one it can skip itself.</summary>
public sealed class DynamicOnBoardingSubject : ChoicePage
{
    private const string ScreenName = BrindleScreenNames.SelectSubjectScreen;
    /// <summary>
    /// The highest age at which continuing requires a valid subject; from 5 on the choice is not
    /// checked.
    /// </summary>
    private const int OldestCheckedAge = 4;

    public UiImage downloadedImage = null!;

    public string SelectedSubject { get; set; } = "";

    protected override EventName ScrollEvent => EventName.PickSubject_scroll;

    /// <summary>
    /// A stored subject stops counting once its own item is hidden, for example a preschool subject
    /// after the age was raised. An identifier that no item carries does not make the choice
    /// invalid.
    /// </summary>
    private bool HasValidChoice =>
        OnboardingChoices.SubjectLabel != ""
        && !instantiatedGO.Exists(item =>
            !item.IsActiveSelf && IdentifierOf(item) == OnboardingChoices.SubjectIdentifier
        );

    public override void TotalSubjectFetch(string data)
    {
        InstantiateTemplateObject();
        ShowSubjectData();
        OnScrollAction += OnScrollCallBack;
    }

    public override void InstantiateTemplateObject()
    {
        var subjects = Facade
            .AvailableSubjects()
            .Zip(Facade.AvailableSubjectsIdentifier(), Facade.AvailableSubjectsImagesURL());
        foreach (var (name, identifier, picture) in subjects)
        {
            var item = AddItem(name, picture);
            item.subjectIdentifier = identifier;
            // Sharing the scroll view's toggle group ties the subjects together as one choice,
            // unlike the interests, which join no group.
            item.Join(scrollView.Get<UiToggleGroup>());
            // The manager keeps the same nodes as this page, not copies, so a change to an item
            // shows in both lists.
            Manager.subjectsCached.Add(item.Node);
            instantiatedGO.Add(item.Node);
        }
        ShowLoginText(BrindleDynamicJsonKeys.Onboarding_Subjects_LoginText);
    }

    public void ShowSubjectData() => PicturesOf(SUBJECTS).ForEach(picture => Download(picture, downloadedImage));

    public void HandleSubjectToShow()
    {
        // An age text that is no whole number, such as an empty one, is replaced by the fallback
        // before the loop chooses its cases by age. Without items there is nothing to decide, and
        // nothing is stored.
        if (instantiatedGO.Count > 0 && OnboardingChoices.AgeText.AsWholeNumber() is null)
        {
            BrindlePlayerPrefs.SavePrefs(BrindleConstants.SELECTEAGE, OnboardingChoices.FallbackAge);
        }
        foreach (var item in instantiatedGO)
        {
            if (OnboardingChoices.IsPreschoolAge)
            {
                // Needed when the child goes back and picks a lower age, because an earlier pass
                // may have hidden this item.
                item.SetActive(true);
            }
            else if (Subject.GetSubjectType(IdentifierOf(item)) == Subject.SubjectType.PreSchool)
            {
                item.SetActive(false);
            }
            else if (OnboardingChoices.MaySkipSubjects)
            {
                BrindlePlayerPrefs.SavePrefs(BrindleConstants.GENERIC_SUBJECT, nameof(Subject.SubjectType.Math));
                OnClickContinueButton();
            }
        }
    }

    public override void OnClickContinueButton()
    {
        // All three conditions must hold to refuse. At age 3 without a stored subject the page
        // stays, unless subjects may be skipped; at age 6 it goes on regardless.
        if (OnboardingChoices.Age <= OldestCheckedAge && !OnboardingChoices.MaySkipSubjects && !HasValidChoice)
        {
            RefuseChoice(BrindleDynamicJsonKeys.Account_Player_KEY_SELECT_SUBJECT);
            return;
        }
        LastSavedOnBoardingScreen(panelName);
        LogOnboardingFrom(
            ScreenName,
            EventName.PickSubject_continue,
            new() { [BrindleEventParameters.selected_subject] = OnboardingChoices.SubjectType.ToString() }
        );
        Turn(SUBJECTS, SIGNUPEMAIL, EventName.EnterEmail_reached);
    }

    public override void OnClickBackButton()
    {
        LogOnboardingFrom(ScreenName, EventName.PickSubject_back);
        Turn(SUBJECTS, INTEREST, EventName.Interests_reached);
    }

    /// <summary>
    /// Expects an OnBoardingPageSpecific on the node, which holds for the items that
    /// InstantiateTemplateObject puts in the list.
    /// </summary>
    private static string IdentifierOf(Node item) => item.Get<OnBoardingPageSpecific>()!.subjectIdentifier;
}
