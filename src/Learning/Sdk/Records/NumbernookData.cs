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
