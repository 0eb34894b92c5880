namespace Marrowvale.Learning.Sdk;

/// <summary>What the hub's list screen asks about topics and levels. It may ask from a worker thread.</summary>
public interface ITopicQueries
{
    List<Operation>? GetOperations(bool includeStats, Player? player);

    List<Level>? GetLevels(string operationName, Player? player, bool includeStats, bool levelUnlock, int playerLevel);

    List<LevelRange>? GetLowerGradeLevels(int grade, string operationName);

    List<LevelRange>? GetHigherGradeLevels(int grade, string operationName, bool levelUnlock, Player? player);
}
