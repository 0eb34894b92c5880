namespace Marrowvale.Engine.Tree;

/// <summary>
/// The members of a system that is walked every frame. They stay in order of creation however often they leave and
/// come back, may do so in mid-walk, and walking allocates nothing. A walk skips what is made after it began.
/// </summary>
public sealed class ActiveList<T>
    where T : Identified
{
    private readonly List<T> _items = [];
    private readonly List<int> _serials = [];
    private int _version;

    public int Count => _items.Count;

    public T this[int index] => _items[index];

    public void Add(T item)
    {
        var index = _serials.BinarySearch(item.Serial);
        if (index < 0)
        {
            _items.Insert(~index, item);
            _serials.Insert(~index, item.Serial);
            _version++;
        }
    }

    public void Remove(T item)
    {
        var index = _serials.BinarySearch(item.Serial);
        if (index >= 0)
        {
            _items.RemoveAt(index);
            _serials.RemoveAt(index);
            _version++;
        }
    }

    public T[] ToArray() => [.. _items];

    public Walker GetEnumerator() => new(this);

    /// <summary>A walk that finds its place again after the list has changed.</summary>
    public struct Walker(ActiveList<T> list)
    {
        private readonly int _lastSerial = list.Count == 0 ? -1 : list._serials[^1];
        private int _version = list._version;
        private int _next;

        public T Current { get; private set; } = null!;

        public bool MoveNext()
        {
            if (_version != list._version)
            {
                _version = list._version;
                var index = Current is null ? ~0 : list._serials.BinarySearch(Current.Serial);
                _next = index < 0 ? ~index : index + 1;
            }
            if (_next >= list._items.Count || list._serials[_next] > _lastSerial)
            {
                return false;
            }
            Current = list._items[_next++];
            return true;
        }
    }
}
