namespace Brindle.MathsTemplate;

/// <summary>Two texts that stand beside the slots.</summary>
public sealed record BrindleDragDropExtraTextClass(string text1, string text2);
