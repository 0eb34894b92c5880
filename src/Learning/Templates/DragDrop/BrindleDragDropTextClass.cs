namespace Brindle.MathsTemplate;

/// <summary>What a tile without pictures says.</summary>
public sealed record BrindleDragDropTextClass(string displayText, string hintText, string indexValue, bool isTrue);
