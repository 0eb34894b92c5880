using System.Numerics;

namespace Marrowvale.Engine.Animation;

/// <summary>One property of one live node: it gathers what the clips ask for in a frame and writes the mix.</summary>
internal abstract class Binding
{
    private Vector4 _sum;
    private Vector4 _weight;
    private float _heaviest;
    private Vector4 _mix;
    private Vector4 _driven;

    public Node Node { get; private set; } = null!;
    public Channel Channel { get; private set; } = null!;
    public Vector4 Rest { get; private set; }

    /// <summary>The value that was written last.</summary>
    public Vector4 Shown { get; private set; }

    /// <summary>Above 0 on the axes that a clip drove last time, which return to rest when none does.</summary>
    public Vector4 Displaced { get; private set; }

    public bool HasLayerInput => _heaviest > 0;

    public void Attach(Node node, Channel channel)
    {
        Node = node;
        Channel = channel;
    }

    public void SetRest(Vector4 rest) => Rest = Shown = _mix = rest;

    public abstract Vector4 Read();

    /// <summary>Called once for each track that will drive this property.</summary>
    public virtual void Prepare(Track track) { }

    public void Add(Vector4 value, Vector4 mask, float weight)
    {
        _weight += mask * weight;
        if (!Channel.IsStepped)
        {
            _sum += value * mask * weight;
        }
        else if (weight >= _heaviest)
        {
            _sum = value;
        }
        _heaviest = MathF.Max(_heaviest, weight);
    }

    /// <summary>Lays what was added since the last layer over the layers below.</summary>
    public void EndLayer(float weight, bool additive)
    {
        var cover = _weight * weight;
        if (Channel.IsStepped)
        {
            _mix = cover.X >= 0.5f ? _sum : _mix;
        }
        else
        {
            _mix += _sum * weight - (additive ? Rest : _mix) * cover;
        }
        _driven += cover;
        _sum = default;
        _weight = default;
        _heaviest = 0;
    }

    /// <summary>Writes the mix to the driven axes; the others stay as code left them.</summary>
    public void Flush()
    {
        var axes = Vector4.GreaterThan(_driven + Displaced, Vector4.Zero);
        if (_driven + Displaced == Vector4.Zero)
        {
            return;
        }
        (Shown, Displaced, _mix, _driven) = (_mix, _driven, Rest, default);
        if (Node != null)
        {
            Write(Shown, axes);
        }
    }

    protected virtual void Write(Vector4 value, Vector4 axes)
    {
        var current = Read();
        var next = Vector4.ConditionalSelect(axes, value, current);
        if (next != current)
        {
            Write(next);
        }
    }

    protected abstract void Write(Vector4 value);
}
