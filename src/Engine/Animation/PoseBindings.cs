using System.Numerics;

namespace Marrowvale.Engine.Animation;

/// <summary>A node's place in its parent.</summary>
internal sealed class PositionBinding : Binding
{
    public override Vector4 Read() => Channel.Pack(Node.LocalPosition);

    protected override void Write(Vector4 value) => Node.LocalPosition = new(value.X, value.Y, value.Z);
}

/// <summary>A node's local angles, read as the smallest turn so that a blend towards rest never goes the long way.</summary>
internal sealed class AnglesBinding : Binding
{
    public override Vector4 Read()
    {
        var angles = Channel.Pack(Node.LocalAngles);
        return angles - (Vector4.GreaterThan(angles, new Vector4(180)) & new Vector4(360));
    }

    protected override void Write(Vector4 value) => Node.LocalAngles = new(value.X, value.Y, value.Z);
}

/// <summary>A node's local scale.</summary>
internal sealed class ScaleBinding : Binding
{
    public override Vector4 Read() => Channel.Pack(Node.LocalScale);

    protected override void Write(Vector4 value) => Node.LocalScale = new(value.X, value.Y, value.Z);
}

/// <summary>Any single number.</summary>
internal sealed class NumberBinding(Func<float> read, Action<float> write) : Binding
{
    public override Vector4 Read() => new(read(), 0, 0, 0);

    protected override void Write(Vector4 value) => write(value.X);
}
