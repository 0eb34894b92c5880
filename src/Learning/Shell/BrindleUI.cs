namespace Marrowvale.Learning.Shell;

/// <summary>The switch between the two halves: while it is on, the learning screens cover the game.</summary>
public sealed class BrindleUI : Component
{
    public static BrindleUI Instance = null!;

    private bool _uienabled = true;

    public delegate void BrindleUIToggleHandler(bool enabled);

    public event BrindleUIToggleHandler? UIToggleEvent;

    /// <summary>The flag as the game reads it: off when the game runs without the learning layer.</summary>
    public static bool uienabled => Instance != null && Instance.IsEnabled();

    public override void OnCreate()
    {
        if (Instance != null)
        {
            EngineLog.Warning($"{nameof(BrindleUI)} already exists!");
            Destroy();
            return;
        }
        Instance = this;
    }

    public bool IsEnabled() => _uienabled;

    public void Toggle(bool enabled)
    {
        if (enabled == _uienabled)
        {
            return;
        }
        _uienabled = enabled;
        UIToggleEvent?.Invoke(enabled);
    }
}
