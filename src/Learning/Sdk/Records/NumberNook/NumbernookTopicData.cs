namespace Brindle.Core.Entities.NumberNook;

/// <summary>One subtopic of the maths hub.</summary>
public class NumbernookTopicData
{
    public string? subtopic_id;
    public string? subtopic_name;
}
