namespace Brindle.Core.Entities.DTO;

/// <summary>Asks the legacy service for a child's results.</summary>
public sealed class GetSubtopicStatisticDTO
{
    public string? playerId;
    public string? subject;
}
