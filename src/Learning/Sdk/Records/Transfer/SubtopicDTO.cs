namespace Brindle.Core.Entities.DTO;

/// <summary>A subtopic request without any values.</summary>
public sealed class SubtopicDTO;
