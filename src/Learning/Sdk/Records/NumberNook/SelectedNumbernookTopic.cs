namespace Brindle.Core.Entities.NumberNook;

/// <summary>The subtopic that the service picked after a change of topic.</summary>
public sealed class SelectedNumbernookTopic
{
    public string? subtopic_id;
    public string? subtopic_name;
}
