namespace Brindle.MathsTemplate;

/// <summary>One slot or one option, as the question describes it.</summary>
public sealed record BrindleDragDropDataClass(
    string textMeshString,
    string overlayTextString,
    string indexValue,
    bool isTrue
);
