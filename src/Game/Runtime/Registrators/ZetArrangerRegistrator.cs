namespace Marrowvale.Game.Runtime;

/// <summary>One object in the depth order of its group.</summary>
public class ZetArrangerEntity(PositionBase o, int index)
{
    public readonly PositionBase m_Object = o;
    public readonly int m_Index = index;
    public Vec3 m_GamePosition;
}

/// <summary>Holds objects apart in depth, so that the layers of two drawings never interleave.</summary>
public class ZetArrangerRegistrator : RegisterManagerModuleBase<PositionBase>
{
    private readonly Dictionary<string, List<ZetArrangerEntity>> m_SortedObjects = [];
    private readonly Dictionary<string, HashSet<PositionHub>> m_Hubs = [];
    private int m_Index;

    /// <returns>The nearest hub above the object; without one it is not ordered.</returns>
    public PositionHub? Register(PositionBase o, bool leviathating)
    {
        var hub = SceneObjectHelper.GetParent<PositionHub>(o.Node);
        if (hub == null || !Register(o.HashKey(), o))
        {
            return hub;
        }

        var key = hub.GetKey();
        hub.OnRegister(o, leviathating);
        m_Hubs.TryAdd(key, []);
        m_Hubs[key].Add(hub);
        m_SortedObjects.TryAdd(key, []);
        m_SortedObjects[key].Add(new ZetArrangerEntity(o, m_Index++));
        return hub;
    }

    public void Unregister(PositionBase o, PositionHub hub)
    {
        if (Unregister(o.HashKey()) && m_SortedObjects.TryGetValue(hub.GetKey(), out var group))
        {
            hub.OnUnregister(o);
            group.RemoveAll(entity => ReferenceEquals(entity.m_Object, o));
        }
    }

    /// <summary>Orders the groups in which something changed; runs just before the camera draws.</summary>
    public void PreRender()
    {
        foreach (var (key, group) in m_SortedObjects)
        {
            if (!AnyDirty(m_Hubs[key]))
            {
                continue;
            }

            group.ForEach(entity => entity.m_GamePosition = entity.m_Object.GetGamePosition());
            Sort(group);
            Spacing(group);
            foreach (var hub in m_Hubs[key])
            {
                hub.ResetDirty();
            }
        }
    }

    /// <summary>Nearest first, later arrivals first among equals. An insertion sort, as the list is nearly in order.</summary>
    public static void Sort(List<ZetArrangerEntity> list)
    {
        for (var i = 1; i < list.Count; i++)
        {
            for (var at = i; at > 0 && IsBehind(list[at - 1], list[at]); at--)
            {
                (list[at - 1], list[at]) = (list[at], list[at - 1]);
            }
        }
    }

    /// <summary>From the back, draws each object at its own depth or just clear of the one behind it.</summary>
    public static void Spacing(List<ZetArrangerEntity> list)
    {
        var limit = float.MaxValue;
        for (var i = list.Count - 1; i >= 0; i--)
        {
            var entity = list[i];
            entity.m_GamePosition = entity.m_GamePosition.WithZ(MathF.Min(entity.m_GamePosition.Z, limit));
            entity.m_Object.SetRenderPosition(entity.m_GamePosition);
            limit = entity.m_GamePosition.Z - entity.m_Object.GetDistance();
        }
    }

    private static bool IsBehind(ZetArrangerEntity a, ZetArrangerEntity b) =>
        a.m_GamePosition.Z > b.m_GamePosition.Z || (a.m_GamePosition.Z == b.m_GamePosition.Z && a.m_Index < b.m_Index);

    private static bool AnyDirty(HashSet<PositionHub> hubs)
    {
        foreach (var hub in hubs)
        {
            if (hub.IsDirty())
            {
                return true;
            }
        }

        return false;
    }
}
