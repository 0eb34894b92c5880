namespace Brindle.Core.Entities.NumberNook;

/// <summary>The maths hub's subtopics, one list for each operation.</summary>
public sealed class NumbernookData
{
    public List<AdditionTopic>? Addition;
    public List<DivisionTopic>? Division;
    public List<FractionTopic>? Fractions;
    public List<GeometryTopic>? Geometry;
    public List<MixedOperationTopic>? Mixed_Operations;
    public List<MultiplicationTopic>? Multiplication;
    public List<NumberSenseTopic>? Number_sense;
    public List<SubtractionTopic>? Subtraction;
    public int noOfTopics;
}

/// <summary>A subtopic of addition.</summary>
public sealed class AdditionTopic : NumbernookTopicData;

/// <summary>A subtopic of division.</summary>
public sealed class DivisionTopic : NumbernookTopicData;

/// <summary>A subtopic of fractions.</summary>
public sealed class FractionTopic : NumbernookTopicData;

/// <summary>A subtopic of geometry.</summary>
public sealed class GeometryTopic : NumbernookTopicData;

/// <summary>A subtopic of mixed operations.</summary>
public sealed class MixedOperationTopic : NumbernookTopicData;

/// <summary>A subtopic of multiplication.</summary>
public sealed class MultiplicationTopic : NumbernookTopicData;

/// <summary>A subtopic of number sense.</summary>
public sealed class NumberSenseTopic : NumbernookTopicData;

/// <summary>A subtopic of subtraction.</summary>
public sealed class SubtractionTopic : NumbernookTopicData;

/// <summary>One subtopic of the maths hub.</summary>
public class NumbernookTopicData
{
    public string? subtopic_id;
    public string? subtopic_name;
}

/// <summary>One topic of the maths hub with its subtopics, in the order to show them.</summary>
public sealed class Data
{
    public string? topic;
    public string? language;
    public int grade;
    public int sequence;
    public string? subject;
    public Dictionary<string, string>? subtopic;
}

/// <summary>The maths hub's topics.</summary>
public sealed class NumbernookDTO
{
    public List<Data>? data;
}

/// <summary>The subtopic that the service picked after a change of topic.</summary>
public sealed class SelectedNumbernookTopic
{
    public string? subtopic_id;
    public string? subtopic_name;
}
