/*
 * Builds a page's choices from the entries in DataValue. CreateTemplate goes through the entries,
 * and InstansiateTemplate spawns a row for each under ScrollView, with the title and picture that
 * GetDataValue picks for the current language.
 */
using Marrowvale.Learning.Accounts;

namespace Brindle.UI;

// Pages, rows and panels whose task another has.

/// <summary>A page whose choices are authored with it in six languages, instead of coming from the server.</summary>
public sealed class OnboardingPageSettings : AccountComponent
{
    public string pageName = "";
    public string ImageUrl = "";
    public UiLabel? HeaderText;
    public UiLabel[] BodyText = [];
    public string JsonToLoad = "";
    public Template? TemplateData;
    public Node ScrollView = null!;
    public UiImage? image;
    public List<PanelScreen> DataValue = [];
    public PageData? pageData;
    public UiToggleGroup? Content;
    public string PlayersPreviousInterest = "";

    public string VideoUrl { get; set; } = "";
    public LangTranslationOnBoarding? languages { get; set; }

    public void CreateTemplate()
    {
        // Without a template the loop does not start, which InstansiateTemplate relies on, as it
        // spawns from TemplateData unchecked.
        for (var j = 0; TemplateData != null && j < DataValue.Count; j++)
        {
            InstansiateTemplate(j);
        }
    }

    public void InstansiateTemplate(int j)
    {
        var item = TemplateData!.Spawn(ScrollView).Get<OnBoardingPageSpecific>()!;
        var data = GetDataValue(j);
        // An entry without texts in the chosen language still gets its row, with an empty title
        // and no picture.
        item.Title.Text = data?.text ?? "";
        if (Content != null)
        {
            item.Join(Content);
        }
        if (data?.imageurl is { Length: > 0 } picture)
        {
            BrindleDownloadHandler.instance.LoadImage(
                picture,
                Controller.onboardingJsonScreeVersion,
                texture => Controller.AssignScreenImagesOnBoarding(item.img, texture)
            );
        }
        // The ids come from the entry itself, so they are the same in every language.
        item.Id = DataValue[j].interestid;
        item.SubjectId = DataValue[j].subjectId;
        item.objCount = j;
    }

    /// <summary>
    /// Languages not listed get en_us, but a listed one whose texts are missing gives null: SV
    /// without sv does not fall back to English.
    /// </summary>
    public PageDataLanguage? GetDataValue(int dataCount)
    {
        var all = DataValue[dataCount].languages;
        return LocalisationHandler.GetLanguage() switch
        {
            DeviceLanguage.EN_GB => all?.en_gb,
            DeviceLanguage.SV => all?.sv,
            DeviceLanguage.NB => all?.nb,
            DeviceLanguage.DA => all?.da,
            DeviceLanguage.ES => all?.es,
            _ => all?.en_us,
        };
    }
}
