/*
 * Describes the properties that clips can drive, each as a name and a function that makes the
 * Binding for one node, or gives null where the node has nothing to drive. The static fields are
 * ready-made channels, while Member builds one for a component's member by compiling a getter and
 * a setter. Values travel as Vector4, and the Pack overloads bring colours, vectors and sprites
 * into that form. Binding looks at IsStepped to take the heaviest value whole instead of summing
 * by weight.
 */
using System.Linq.Expressions;
using System.Numerics;

namespace Marrowvale.Engine.Animation;

/// <summary>A property that clips can key, and how to get hold of it on a node. A stepped one is never blended.</summary>
internal sealed record Channel(string Name, Func<Node, Binding?> Bind, bool IsStepped = false)
{
    [ProcessWide]
    public static readonly Channel Position = new(nameof(Position), _ => new PositionBinding());

    [ProcessWide]
    public static readonly Channel Angles = new(nameof(Angles), _ => new AnglesBinding());

    [ProcessWide]
    public static readonly Channel Scale = new(nameof(Scale), _ => new ScaleBinding());

    [ProcessWide]
    public static readonly Channel Colour = new(nameof(Colour), ColourBinding.For);

    [ProcessWide]
    public static readonly Channel Picture = new(nameof(Picture), PictureBinding.For, IsStepped: true);

    [ProcessWide]
    public static readonly Channel Activity = new(
        nameof(Activity),
        node => new NumberBinding(() => node.IsActiveSelf ? 1 : 0, value => node.SetActive(value >= 0.5f)),
        IsStepped: true
    );

    /// <summary>A float or bool member of a component; "ShapePosition.X" reaches through one member to another.</summary>
    public static Channel Member<T>(string path)
        where T : Component
    {
        // The expressions are compiled once per call, and the nodes bound later share both
        // delegates. Two calls for the same path give unequal channels, because record equality
        // also compares Bind, so a lookup by channel needs the same instance.
        var owner = Expression.Parameter(typeof(T));
        var number = Expression.Parameter(typeof(float));
        var member = path.Split('.').Aggregate((Expression)owner, Expression.PropertyOrField);
        var isFlag = member.Type == typeof(bool);
        Expression asNumber = isFlag
            ? Expression.Condition(member, Expression.Constant(1f), Expression.Constant(0f))
            : Expression.Convert(member, typeof(float));
        // A flag is on from 0.5 upwards, so 0.4 writes false; other numeric types get a plain
        // conversion from float.
        Expression asMember = isFlag
            ? Expression.GreaterThanOrEqual(number, Expression.Constant(0.5f))
            : Expression.Convert(number, member.Type);
        var read = Expression.Lambda<Func<T, float>>(asNumber, owner).Compile();
        var write = Expression.Lambda<Action<T, float>>(Expression.Assign(member, asMember), owner, number).Compile();
        return new(
            $"{typeof(T).Name}.{path}",
            node =>
                node.Get<T>() is { } found ? new NumberBinding(() => read(found), value => write(found, value)) : null,
            isFlag
        );
    }

    public static Vector4 Pack(Rgba colour) => new(colour.R, colour.G, colour.B, colour.A);

    public static Vector4 Pack(Vec3 vector) => new(vector.X, vector.Y, vector.Z, 0);

    /// <summary>A sprite's id, in two halves because one float cannot hold it.</summary>
    public static Vector4 Pack(Sprite? sprite) =>
        sprite?.GetHashCode() is { } id ? new(id >> 16, id & 0xffff, 0, 0) : Vector4.Zero;
}
