using Marrowvale.Game.Kits;

namespace Marrowvale.Game.Runtime;

/// <summary>The island's one node that carries all registrators, through which objects find each other.</summary>
public class RegisterManager : AdvancedBehaviour_Old
{
    public static RegisterManager Instance = null!;

    // Objects register while they are created, which may be before this is.
    public RegisterManager() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>The loaded island's registrator of a kind; null when there is no island.</summary>
    public static T? Find<T>()
        where T : Component => Instance == null ? null : Instance.Get<T>();
}

/// <summary>A table of things by key, in the order they registered; it does not own them.</summary>
public class RegisterManagerModuleBase<T> : AdvancedBehaviour_Old
{
    protected readonly OrderedDictionary<string, T> m_ObjectsDic = [];

    /// <returns>False when the key is taken; the first entry stays.</returns>
    public virtual bool Register(string key, T o) => m_ObjectsDic.TryAdd(key, o);

    public virtual bool Unregister(string key) => m_ObjectsDic.Remove(key);

    /// <summary>The live table; walk a copy if anything may unregister meanwhile.</summary>
    public virtual IReadOnlyDictionary<string, T> GetObjects() => m_ObjectsDic;

    public virtual T[] GetObjectsArrayCopy() => [.. m_ObjectsDic.Values];

    /// <param name="key">Null, as from a damaged save, is nobody's key.</param>
    public virtual T? GetObjectByKey(string? key) => key is null ? default : m_ObjectsDic.GetValueOrDefault(key);
}

/// <summary>The platforms that follow the camera from floor to floor.</summary>
public class ElevatorsRegistrator : RegisterManagerModuleBase<ElevatorBase>
{
    public void MoveToFloor(int floor, bool silent)
    {
        foreach (var elevator in GetObjectsArrayCopy())
        {
            elevator.MoveToFloor(floor, silent);
        }
    }
}

/// <summary>A table for placement models that want to be found by key.</summary>
public class PlacementModelsRegistrator : RegisterManagerModuleBase<PlacementModelBase>;

/// <summary>The ships that the child has built.</summary>
public class ShipRegistrator : RegisterManagerModuleBase<Node>
{
    public override bool Register(string key, Node o) => Recounted(base.Register(key, o));

    public override bool Unregister(string key) => Recounted(base.Unregister(key));

    public int GetShipCount() => m_ObjectsDic.Count;

    private static bool Recounted(bool changed)
    {
        ShipLimitBoard.m_Instance?.RecalculateNumbers();
        return changed;
    }
}

/// <summary>The snowmen that the child has built.</summary>
public class SnowmanRegistrator : RegisterManagerModuleBase<Node>
{
    public int GetSnowmanCount() => m_ObjectsDic.Count;
}

/// <summary>Props that others must find under an agreed key.</summary>
public class SpecificKeyRegistrator : RegisterManagerModuleBase<object>;
