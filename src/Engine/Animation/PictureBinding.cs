/*
 * Lets the mixer carry a sprite as a packed Vector4, turned back into a sprite through a table
 * that Prepare extends for each track bound here.
 */
using System.Numerics;

namespace Marrowvale.Engine.Animation;

/// <summary>The sprite that a node shows.</summary>
internal sealed class PictureBinding(Func<Sprite?> read, Action<Sprite?> write) : Binding
{
    /// <summary>
    /// Seeded with the sprite shown at creation, so that it can be written back though no track
    /// lists it.
    /// </summary>
    private readonly Dictionary<Vector4, Sprite?> _known = new() { [Channel.Pack(read())] = read() };

    public static Binding? For(Node node) =>
        node.Get<SpriteView>() is { } view ? new PictureBinding(() => view.Sprite, sprite => view.Sprite = sprite)
        : node.Get<UiImage>() is { } image ? new PictureBinding(() => image.Sprite, sprite => image.Sprite = sprite)
        : null;

    public override Vector4 Read() => Channel.Pack(read());

    public override void Prepare(Track track)
    {
        foreach (var sprite in track.Pictures)
        {
            _known[Channel.Pack(sprite)] = sprite;
        }
    }

    protected override void Write(Vector4 value)
    {
        // A vector that equals no known key writes nothing, so the node keeps its sprite.
        if (_known.TryGetValue(value, out var sprite))
        {
            write(sprite);
        }
    }
}
