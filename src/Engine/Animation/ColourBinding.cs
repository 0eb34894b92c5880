using System.Numerics;

namespace Marrowvale.Engine.Animation;

/// <summary>The colour of what a node draws or, for a bare group, of everything below it.</summary>
internal sealed class ColourBinding(ColourBinding.Paint[] paints) : Binding
{
    public static Binding? For(Node node)
    {
        // A UI group fades everything below it by itself.
        Paint[] own = node.Get<UiGroup>() is { } group
            ? [new(() => Rgba.White.WithAlpha(group.Alpha), colour => group.Alpha = colour.A)]
            : [.. PaintsOf(node)];
        var paints = own.Length > 0 ? own : [.. node.Subtree().SelectMany(PaintsOf)];
        return paints.Length > 0 ? new ColourBinding(paints) : null;
    }

    public override Vector4 Read() => Channel.Pack(paints[0].Read());

    protected override void Write(Vector4 value) => Write(value, Vector4.AllBitsSet);

    // Each keeps its own undriven channels: fading a group must not give all its parts one hue.
    protected override void Write(Vector4 value, Vector4 axes)
    {
        foreach (var paint in paints)
        {
            var colour = Vector4.ConditionalSelect(axes, value, Channel.Pack(paint.Read()));
            paint.Write(new Rgba(colour.X, colour.Y, colour.Z, colour.W));
        }
    }

    private static IEnumerable<Paint> PaintsOf(Node node) => node.Components.Select(PaintOf).OfType<Paint>();

    private static Paint? PaintOf(Component component) =>
        component switch
        {
            SpriteView view => new(() => view.Tint, colour => view.Tint = colour),
            StripView strip => new(() => strip.Colour, colour => strip.Colour = colour),
            MeshView mesh => new(() => mesh.Material?.Colour ?? Rgba.White, colour => mesh.OwnMaterial.Colour = colour),
            WorldText text => new(() => text.Colour, colour => text.Colour = colour),
            UiElement element => new(() => element.Colour, colour => element.Colour = colour),
            _ => null,
        };

    internal sealed record Paint(Func<Rgba> Read, Action<Rgba> Write);
}
