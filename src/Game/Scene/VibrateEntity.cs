namespace Marrowvale.Game.Scene;

/// <summary>Makes the device vibrate while it is active.</summary>
public class VibrateEntity : Component
{
    public override void OnActivate() => Vibrate(true);

    public override void OnDeactivate() => Vibrate(false);

    protected void Vibrate(bool on)
    {
        // At quit the manager may be the first to go.
        if (VibrateManager.Instance == null)
        {
            return;
        }
        if (on)
        {
            VibrateManager.Instance.Register(this);
            return;
        }
        VibrateManager.Instance.Unregister(this);
    }
}

/// <summary>Keeps the device vibrating for as long as any <see cref="VibrateEntity"/> asks for it.</summary>
public sealed class VibrateManager : AdvancedBehaviour_Old
{
    private const int RepeatFrom = 2;

    public static VibrateManager Instance = null!;

    /// <summary>Milliseconds off and on in turn.</summary>
    private static readonly long[] Pattern = [1, 900, 1, 900];

    private readonly HashSet<VibrateEntity> m_Objects = [];

    private static bool IsSwitchedOn => App.Instance != null && App.Instance.Vibration;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void Register(VibrateEntity entity)
    {
        if (IsSwitchedOn && m_Objects.Add(entity))
        {
            Refresh();
        }
    }

    public void Unregister(VibrateEntity entity)
    {
        if (IsSwitchedOn && m_Objects.Remove(entity))
        {
            Refresh();
        }
    }

    public void Refresh()
    {
        if (!IsSwitchedOn || m_Objects.Count == 0)
        {
            Vibration.Cancel();
            return;
        }
        Vibration.Start(Pattern, RepeatFrom);
    }
}
