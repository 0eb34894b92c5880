/*
 * Fills a subtopic row and records the family's choice in the shared number-nook screen. SetData
 * must run before a tap can save anything meaningful, since Save looks the id up from the topic,
 * level and number stored there. A tap saves, moves the mark to the tapped row and sends an
 * analytics event.
 */
namespace Marrowvale.Learning.Hub;

// Pages, rows and panels whose task another has.

/// <summary>A subtopic row that can be chosen, for a layout that offers the choice.</summary>
public sealed class BrindleSelectSubtopicButton : Component
{
    public int levelNumber;
    public string topicName = "";

    /// <summary>Counted from 1.</summary>
    public int subtopicNo;
    public string subtopicID = "";
    public UiButton subtopicButton = null!;
    public UiImage image = null!;
    public UiLabel subtopicNameText = null!;

    private static BrindleNumberNookUIManager Grid => BrindleNumberNookUIManager.instance;

    public override void OnFirstFrame() => subtopicButton.Clicked.Add(SaveSubtopicClickListener);

    public void SetData(string topicName, int levelNumber, int subtopicNo, string subtopicName)
    {
        this.topicName = topicName;
        this.levelNumber = levelNumber;
        this.subtopicNo = subtopicNo;
        subtopicNameText.Text = subtopicName;
        // The mark doubles as the test for the current choice: a row whose name matches the grid's
        // saves its id again as it is filled.
        image.Enabled = Grid.subtopicName == subtopicNameText.Text;
        if (image.Enabled)
        {
            Save();
        }

        // For programming, level 1 is shown as chosen and cannot be tapped.
        if (Family.IsProgrammingSelected() && levelNumber == 1)
        {
            image.Enabled = true;
            subtopicButton.Interactable = false;
        }
    }

    public void SaveSubtopicClickListener()
    {
        Save();
        foreach (var row in Stage.FindAll<BrindleSelectSubtopicButton>())
        {
            // Goes over all rows, so that the mark leaves the one chosen before.
            row.image.Enabled = row == this;
        }

        EngineLog.Info("Chosen subtopic: " + subtopicID);
        Grid.SendFireEvent(
            nameof(EventName.NumberNook_SubtopicClk),
            new()
            {
                [BrindleEventParameters.topic_name] = topicName,
                [BrindleEventParameters.topic_level_no] = levelNumber,
                [BrindleEventParameters.subtopic_name] = subtopicID,
            }
        );
    }

    /// <summary>
    /// The lookup counts from 0 and the row from 1, so row 3 asks for index 2. The id goes to the
    /// row and the grid together, which keeps them equal.
    /// </summary>
    private void Save() =>
        Grid.savedID = subtopicID = Facade.SavedSubtopicNumbernook(topicName, levelNumber, subtopicNo - 1);
}
