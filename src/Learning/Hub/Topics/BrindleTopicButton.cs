namespace Marrowvale.Learning.Hub;

/// <summary>A topic's tile on the maths page, which folds open to list its subtopics.</summary>
public sealed class BrindleTopicButton : Component
{
    public const float ClosedArrowDegrees = 90;

    public int sequenceNumber;
    public string topicName = "";
    public bool AlreadyOpen;
    public UiLabel topicNameText = null!;
    public UiImage topicImage = null!;

    /// <summary>The arrow, which turns as the tile opens and closes.</summary>
    public UiButton topicButton = null!;
    public Node topicButtonObjectContent = null!;
    public UiImage BgImage = null!;
    public Template subtopicTemplate = null!;

    private Node? parent;
    private UiSizeFitter? contentSizeFitter;

    public override void OnFirstFrame() => topicButton.Clicked.Add(OnTopicClickListener);

    public void SetData(string topicName, int sequenceNumber, Node parentTransform)
    {
        topicNameText.Text = this.topicName = topicName;
        topicImage.Sprite = TopicLooks.PictureOfLabel(topicName);
        this.sequenceNumber = sequenceNumber;
        parent = parentTransform.Parent;
        contentSizeFitter = parent?.Get<UiSizeFitter>();
    }

    public void OnTopicClickListener() => StartRoutine(OnTopicClickListenerAction());

    private IEnumerator OnTopicClickListenerAction()
    {
        AlreadyOpen = !AlreadyOpen;
        contentSizeFitter?.Enabled = false;
        topicButtonObjectContent.SetActive(AlreadyOpen);
        BgImage.Enabled = AlreadyOpen;
        if (AlreadyOpen)
        {
            ListSubtopics();
        }

        yield return Wait.PhysicsStep;
        contentSizeFitter?.Enabled = true;
        topicButton.Node.LocalAngles = new(0, 0, AlreadyOpen ? -ClosedArrowDegrees : ClosedArrowDegrees);
        if (!AlreadyOpen)
        {
            RemoveSubtopics();
        }
    }

    private void ListSubtopics()
    {
        // Two quick taps can reopen the tile before its old rows have gone.
        RemoveSubtopics();
        foreach (var name in Facade.GetSubtopics(sequenceNumber).Values)
        {
            subtopicTemplate.Spawn(topicButtonObjectContent).Get<BrindleTopicLevelButton>()!.SetData(name);
        }
    }

    private void RemoveSubtopics() => Array.ForEach(topicButtonObjectContent.ChildrenSnapshot(), row => row.Destroy());
}

/// <summary>A subtopic under an open topic tile. It is there to be read, and cannot be chosen.</summary>
public sealed class BrindleTopicLevelButton : Component
{
    public string topicName = "";
    public UiLabel levelNameText = null!;
    public UiButton levelButton = null!;

    public override void OnFirstFrame() => levelButton.Clicked.Add(OnTopicLevelClickListener);

    public void SetData(string topicName) => levelNameText.Text = this.topicName = topicName;

    public void OnTopicLevelClickListener() { }
}

/// <summary>Says which topic, level or subtopic a row of the hub's lists stands for.</summary>
public sealed class BrindleTopic : Component
{
    public new string Name = "";

    /// <summary>Only level rows are named by a number.</summary>
    public int? LevelNumber => int.TryParse(Name, out var number) ? number : null;
}

/// <summary>Marks a topic tile of the list screen. It has no behaviour.</summary>
public sealed class BrindleTopicButtonUpdated : Component;
