namespace Marrowvale.Learning.Shell;

/// <summary>The oldest and the newest version of the game, in the legacy service's form.</summary>
public sealed class CheckBrindleSDKVersion
{
    public string? min_game_version;
    public string? curr_game_version;
}
