namespace Marrowvale.Game.Runtime;

/// <summary>Saves power by drawing slowly unless something has registered a reason to move smoothly.</summary>
public class FrameManager : AdvancedBehaviour_Old
{
    private const int RestingRate = 30;
    private const int MovingRate = 300;

    public static FrameManager Instance = null!;

    private readonly HashSet<string> m_Objects = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnFirstFrame() => Refresh();

    public void Register(string key)
    {
        if (App.Instance.FrameControl && m_Objects.Add(key))
        {
            Refresh();
        }
    }

    public void Unregister(string key)
    {
        if (App.Instance.FrameControl && m_Objects.Remove(key))
        {
            Refresh();
        }
    }

    /// <summary>Drops every key, so that a movement that never reported its end cannot keep the high rate.</summary>
    public void Clear()
    {
        m_Objects.Clear();
        Refresh();
    }

    public void Refresh() =>
        GameLoop.TargetRate = App.Instance.FrameControl && m_Objects.Count == 0 ? RestingRate : MovingRate;
}
