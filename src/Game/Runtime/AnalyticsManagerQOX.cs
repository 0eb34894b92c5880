using Tumbocraft.Services.Bindings;

namespace Marrowvale.Game.Runtime;

/// <summary>The game's analytics manager, which also counts touches and sends them in batches.</summary>
public class AnalyticsManagerQOX : AnalyticsManagerTimeZones
{
    private const int LargestBatch = 100;

    public static AnalyticsManagerQOX Instance = null!;

    private readonly AnalyticsManagerContainer m_Objects = new();

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void DispatchAll()
    {
        base.DispatchAll();
        DispatchObjects();
    }

    public void objLogEvent(string name, bool isCharacter)
    {
        Analytics.instance.LogEvent("ObjectTouch", Analytics.Parameter.Create("ObjectName", name));
        m_Objects.Add(FixName(name), isCharacter);
        if (m_Objects.GetCount() > LargestBatch)
        {
            DispatchObjects();
        }
    }

    public void DispatchObjects()
    {
        foreach (var (name, touches) in m_Objects.GetDictionary())
        {
            var (eventName, prefix) = touches.Character ? ("Character_touch", "Ct_") : ("Object_touch", "Ot_");
            Analytics.instance.LogEvent(eventName, Analytics.Parameter.Create(prefix + name, touches.Count));
        }

        m_Objects.Clear();
    }
}
