/*
 * Builds the rows of the list screen from three templates and fills in their titles, pictures and
 * clicks. Each builder goes through AddRow, which stores an identity in the row's BrindleTopic,
 * and the statistics code later finds the row by it through Rows. The subtopic rows also store the
 * chosen level and topic in the settings, where the level rows look to mark the current one. A row
 * named StartHere is a special entry without figures.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Hub;

// The three kinds of row on the list screen.
public sealed partial class BrindleNumbernook
{
    /// <summary>
    /// Written with ChosenTopicKey when the row of the current subtopic is built, and read by
    /// InstantiateLevelButton. The strings are storage keys, so altering their spelling would lose
    /// the saved choice.
    /// </summary>
    private const string ChosenLevelKey = "SelecteLevelNum";
    private const string ChosenTopicKey = "SelectedLevelName";
    private const string AnsweredKey = "Account_Statistics_KEY_QUES_ANSWERED";
    private const float StartHereLift = 10;

    private static readonly Rgba LockedInk = new(0.75f, 0.75f, 0.75f, 1);
    private static readonly Vec2 StartHereSize = new(395, 210);
    /// <summary>
    /// Names of child labels in the level and subtopic templates that are hidden on a StartHere
    /// row. A renamed child has to be renamed here too.
    /// </summary>
    private static readonly string[] FigureLabels = ["Percentage", "Correct", "Answered", "QuestionsAnswered"];

    public Template TopicTemplate = null!;
    public Template LevelTemplate = null!;
    public Template SubtopicTemplate = null!;

    public void InstantiateTopicButton(
        string name,
        string? subname,
        string? englishName,
        bool interactable = true,
        bool outline = false
    )
    {
        // The plain name is the identity, because UpdateStats compares it with a topic's
        // LocalisedName. The title below may be a different text.
        var tile = AddRow(TopicTemplate, name);
        BindRow(tile, interactable, () => SelectTopic(name, englishName));
        var startsHere = name == StartHere;
        ChangetopicNametolocalised(englishName);
        // The StartHere tile shows its own name. Other tiles prefer subname, and fall back on
        // TopicNameTobeLocalised when it is null or empty.
        LabelOf(tile, "TopicName").Text =
            startsHere ? name
            : string.IsNullOrEmpty(subname) ? TopicNameTobeLocalised
            : subname;
        LabelOf(tile, "QuestionsAnswered").Text = Localise(AnsweredKey);
        ImageOf(tile, "TopicImage").Sprite = GetSpriteFromTopicName(startsHere ? null : englishName);
        LabelOf(tile, "QuestionsAnswered").Enabled = !startsHere;
        tile["Progress"].SetActive(!startsHere);
        tile["ProgressImage"].SetActive(!startsHere);
        ImageOf(tile, "Outline").Enabled = outline;
        // Shown only until the figures have appeared for the first time. StartShowTopics then
        // hides it on the standing tiles.
        ImageOf(tile, "LoadImage").Enabled = !startsHere && !_statsDownloadedFirstTime;
    }

    public void InstantiateLevelButton(
        string levelnumber,
        string name,
        string subname,
        string? englishName,
        string id,
        bool interactable
    )
    {
        var row = AddRow(LevelTemplate, levelnumber);
        // Both number and name must match the stored choice, since the same level number can occur
        // under another topic.
        if (
            levelnumber != ""
            && Settings.GetText(ChosenLevelKey) == levelnumber
            && Settings.GetText(ChosenTopicKey) == name
        )
        {
            var background = ImageOf(row, "Background");
            // Only red is taken out, so a white background (1, 1, 1) turns to (0, 1, 1) and the
            // transparency stays.
            background.Colour = background.Colour with { R = 0 };
        }

        BindRow(row, interactable, () => SelectLevel(row, name, id, subname));
        var title = LabelOf(row, "TopicName");
        title.Text = $"{Localise("KEY_LEVEL")} {subname}";
        if (!interactable)
        {
            title.Colour = LockedInk;
        }

        FillPictureAndFigures(row, name, englishName);
    }

    public Node InstantiateSubtopicButton(
        string name,
        string? subname,
        string? englishName,
        string id,
        UiToggleGroup? toggleGroup,
        string lvlNumber
    )
    {
        // The identity is the subname, which SubtopicStars compares with LocalisedName. Without
        // one the row gets an empty identity, while its title falls back on name.
        var row = AddRow(SubtopicTemplate, subname ?? "");
        LabelOf(row, "TopicName").Text = name == StartHere ? name : subname ?? name;
        FillPictureAndFigures(row, name, englishName);

        var toggle = row["Toggle"].Get<UiToggle>()!;
        toggle.Group = toggleGroup;
        // Group and listener are attached before IsOn is set below. In the other order, a change
        // raised by that assignment would miss ToggleSubtopic.
        toggle.Changed.Add(isOn => ToggleSubtopic(isOn, id, lvlNumber));
        if (id == _subtopicId)
        {
            Settings.SetText(ChosenTopicKey, name);
            Settings.SetText(ChosenLevelKey, lvlNumber);
            toggle.IsOn = true;
        }

        return row;
    }

    /// <summary>
    /// The child names must match the templates. A child without the component gives null, which
    /// fails where the result is first used.
    /// </summary>
    private static UiImage ImageOf(Node row, string child) => row[child].Get<UiImage>()!;

    private static UiLabel LabelOf(Node row, string child) => row[child].Get<UiLabel>()!;

    /// <summary>
    /// Adds a listener without removing earlier ones, so call it once for each new row, or a click
    /// would act twice.
    /// </summary>
    private static void BindRow(Node row, bool interactable, Action clicked)
    {
        var button = row.Get<UiButton>()!;
        button.Interactable = interactable;
        button.Clicked.Add(clicked);
    }

    private Node AddRow(Template template, string identity)
    {
        var row = template.Spawn(_contentPanel);
        row.LocalScale = Vec3.One;
        row.Get<BrindleTopic>()!.Name = identity;
        return row;
    }

    /// <summary>
    /// Leaves out rows already marked for destruction, which can still be children of the panel
    /// after ClearRows. Otherwise old rows would be filled along with the new.
    /// </summary>
    private BrindleTopic[] Rows() =>
        [.. _contentPanel.Children.Where(row => !row.IsDoomed).SelectMany(row => row.GetAll<BrindleTopic>())];

    /// <summary>
    /// Goes over a snapshot, so that destroying rows cannot disturb the list being walked.
    /// </summary>
    private void ClearRows() => Array.ForEach(_contentPanel.ChildrenSnapshot(), row => row.Destroy());

    private void FillPictureAndFigures(Node row, string name, string? englishName)
    {
        var picture = ImageOf(row, "TopicImage");
        if (name != StartHere)
        {
            picture.Sprite = GetSpriteFromTopicName(englishName);
            LabelOf(row, "Correct").Text = Localise("Account_Statistics_KEY_CORRECT");
            LabelOf(row, "QuestionsAnswered").Text = Localise(AnsweredKey);
            return;
        }

        // Uses _grade as it stands, so ReadGrade must have run before. Grade 3 asks for the
        // picture "grade3".
        picture.Sprite = GetSpriteFromTopicName("grade" + _grade.AsText());
        // The lift is added to the present position, so a second call on the same row would raise
        // the picture by another 10.
        picture.Rect.AnchoredPosition += new Vec2(0, StartHereLift);
        picture.Rect.Size = StartHereSize;
        Array.ForEach(FigureLabels, label => LabelOf(row, label).Enabled = false);
    }
}
