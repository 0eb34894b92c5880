namespace Brindle.Core;

/// <summary>The levels that belong to one grade.</summary>
public sealed class LevelRange : ADbObject
{
    public int Grade;
    public int LevelStart;
    public int LevelEnd;
}
