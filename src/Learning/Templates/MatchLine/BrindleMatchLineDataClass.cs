namespace Brindle.MathsTemplate;

/// <summary>One item of a column. Two items belong together when their indices are equal.</summary>
public sealed record BrindleMatchLineDataClass(string textMeshString, string overlayTextString, string indexValue);
