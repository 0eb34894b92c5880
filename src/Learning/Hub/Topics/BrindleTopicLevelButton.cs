namespace Marrowvale.Learning.Hub;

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
