using System.Numerics;

namespace Marrowvale.Engine.Animation;

/// <summary>The value a property had before any clip moved it. A copy of a moving tree inherits these.</summary>
internal sealed class RestValue
{
    public Node Node = null!;
    public string Channel = "";
    public Vec4 Value;
}

/// <summary>Mixes weighted clips, layer over layer, into the pose of the nodes below one root.</summary>
internal sealed class PoseMixer(Node root, List<RestValue> rests)
{
    private readonly List<Binding> _bindings = [];
    private readonly List<Binding> _inLayer = [];
    private readonly Dictionary<Track[], Binding?[]> _bound = [];

    public static Node? Locate(Node root, string path) => root.Find(path) ?? FindDeep(root, path);

    /// <summary>
    /// The properties that the clip's tracks drive. They stay bound wherever their nodes are moved; those that were
    /// missing or have been destroyed are looked for again.
    /// </summary>
    public Binding?[] Bind(MotionClip clip)
    {
        if (!_bound.TryGetValue(clip.Tracks, out var bindings))
        {
            _bound[clip.Tracks] = bindings = new Binding?[clip.Tracks.Length];
        }
        for (var i = 0; i < bindings.Length; i++)
        {
            if (bindings[i]?.Node == null)
            {
                bindings[i] = Bind(clip.Tracks[i]);
            }
        }
        return bindings;
    }

    public void Add(MotionClip clip, Binding?[] bindings, float at, float weight)
    {
        if (weight <= 0)
        {
            return;
        }
        var tracks = clip.Tracks;
        for (var i = 0; i < bindings.Length; i++)
        {
            if (bindings[i] is { } binding)
            {
                Add(binding, tracks[i].Evaluate(at, binding.Rest), tracks[i].Mask, weight);
            }
        }
    }

    /// <summary>The pose as it stands, for a clip to fade in from.</summary>
    public (Binding Binding, Vector4 Value, Vector4 Mask)[] Snapshot() =>
        [
            .. _bindings
                .Where(binding => binding.Displaced != Vector4.Zero)
                .Select(binding => (binding, binding.Shown, Vector4.Min(binding.Displaced * 1e6f, Vector4.One))),
        ];

    public void Add(Binding binding, Vector4 value, Vector4 mask, float weight)
    {
        if (!binding.HasLayerInput)
        {
            _inLayer.Add(binding);
        }
        binding.Add(value, mask, weight);
    }

    public void EndLayer(float weight = 1, bool additive = false)
    {
        foreach (var binding in _inLayer)
        {
            binding.EndLayer(weight, additive);
        }
        _inLayer.Clear();
    }

    public void Apply()
    {
        // By index: switching a node on runs its components, which may play a new clip here.
        for (var i = 0; i < _bindings.Count; i++)
        {
            _bindings[i].Flush();
        }
    }

    private Binding? Bind(Track track)
    {
        if (Locate(root, track.Path) is not { } node)
        {
            return null;
        }
        var binding = Existing(node, track.Channel) ?? Create(node, track.Channel);
        binding?.Prepare(track);
        return binding;
    }

    private Binding? Existing(Node node, Channel channel) =>
        _bindings.Find(binding => ReferenceEquals(binding.Node, node) && binding.Channel.Name == channel.Name);

    private Binding? Create(Node node, Channel channel)
    {
        if (channel.Bind(node) is not { } binding)
        {
            return null;
        }
        binding.Attach(node, channel);
        var rest = rests.Find(known => ReferenceEquals(known.Node, node) && known.Channel == channel.Name);
        if (rest == null)
        {
            var now = binding.Read();
            rest = new()
            {
                Node = node,
                Channel = channel.Name,
                Value = new(now.X, now.Y, now.Z, now.W),
            };
            rests.Add(rest);
        }
        binding.SetRest(new(rest.Value.X, rest.Value.Y, rest.Value.Z, rest.Value.W));
        _bindings.Add(binding);
        return binding;
    }

    private static Node? FindDeep(Node root, string path)
    {
        for (var i = 0; i < root.Children.Count; i++)
        {
            if (Locate(root.Children[i], path) is { } found)
            {
                return found;
            }
        }
        return null;
    }
}
