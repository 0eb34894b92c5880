namespace Marrowvale.Learning.Hub;

/// <summary>What the tracing page is told besides the player's progress. The fields' names are the JSON keys.</summary>
public sealed class TracingMainScreenWebData
{
    public string Title = "";
    public string LangCode = "";
    public string MascotName = nameof(MascotAnimationHandler.Mascot.Duck);
    public string[] Subjects = [];
    public bool balloonClicked;
}
