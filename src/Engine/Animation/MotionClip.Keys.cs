using System.Numerics;

namespace Marrowvale.Engine.Animation;

// Each of these adds one track. A path is "a/b" below the player, the name of any node below it, or "" for its own.
public sealed partial class MotionClip
{
    private static readonly Vector4 Flat = new(1, 1, 0, 0);
    private static readonly Vector4 Hue = new(1, 1, 1, 0);

    /// <summary>Moves sideways from the rest position.</summary>
    public MotionClip MoveX(string path, params ClipKey[] keys) =>
        Add(path, Channel.Position, Vector4.UnitX, Keying.AddedToRest, keys);

    /// <summary>Moves up from the rest position.</summary>
    public MotionClip MoveY(string path, params ClipKey[] keys) =>
        Add(path, Channel.Position, Vector4.UnitY, Keying.AddedToRest, keys);

    /// <summary>Moves away from the viewer, which changes what is drawn in front.</summary>
    public MotionClip MoveZ(string path, params ClipKey[] keys) =>
        Add(path, Channel.Position, Vector4.UnitZ, Keying.AddedToRest, keys);

    /// <summary>Moves through offsets from the rest position, at even times.</summary>
    public MotionClip Move(string path, params Vec2[] offsets) =>
        Add(path, Channel.Position, Flat, Keying.AddedToRest, offsets.Select(to => new Vector4(to.X, to.Y, 0, 0)));

    /// <summary>Turns counter-clockwise from the rest angle, in degrees.</summary>
    public MotionClip Turn(string path, params ClipKey[] keys) =>
        Add(path, Channel.Angles, Vector4.UnitZ, Keying.AddedToRest, keys);

    /// <summary>Turns about the level axis, like a trapdoor.</summary>
    public MotionClip TurnX(string path, params ClipKey[] keys) =>
        Add(path, Channel.Angles, Vector4.UnitX, Keying.AddedToRest, keys);

    /// <summary>Turns about the upright axis, like a door or a page.</summary>
    public MotionClip TurnY(string path, params ClipKey[] keys) =>
        Add(path, Channel.Angles, Vector4.UnitY, Keying.AddedToRest, keys);

    /// <summary>Whole turns at a steady speed, as a wheel makes them.</summary>
    public MotionClip Spin(string path, double turns = 1) => Turn(path, 0, 360 * turns).Eased(Ease.Linear);

    /// <summary>Swings to both sides of the rest angle and back: one period of a loop.</summary>
    public MotionClip Sway(string path, double degrees) => Turn(path, 0, degrees, 0, -degrees, 0);

    /// <summary>Floats above and below the rest position and back: one period of a loop.</summary>
    public MotionClip Bob(string path, double height) => MoveY(path, 0, height, 0, -height, 0);

    /// <summary>Rocks from side to side and dies down, as a thing does when it is poked.</summary>
    public MotionClip Wobble(string path, double degrees) =>
        Turn(path, 0, (0.12, degrees), -0.7 * degrees, 0.4 * degrees, -0.15 * degrees, 0);

    /// <summary>Multiplies the rest width and height.</summary>
    public MotionClip Scale(string path, params ClipKey[] keys) =>
        Add(path, Channel.Scale, Flat, Keying.TimesRest, keys);

    public MotionClip ScaleX(string path, params ClipKey[] keys) =>
        Add(path, Channel.Scale, Vector4.UnitX, Keying.TimesRest, keys);

    public MotionClip ScaleY(string path, params ClipKey[] keys) =>
        Add(path, Channel.Scale, Vector4.UnitY, Keying.TimesRest, keys);

    /// <summary>Multiplies the height and keeps the area: below 1 squashes, above 1 stretches.</summary>
    public MotionClip Squash(string path, params ClipKey[] keys) =>
        Add(path, Channel.Scale, Flat, Keying.TimesRest, keys, tall => new(Maths.DivideOrZero(1, tall), tall, 1, 0));

    /// <summary>Sets the alpha of what the node draws or, if it draws nothing itself, of all below it.</summary>
    public MotionClip Fade(string path, params ClipKey[] keys) =>
        Add(path, Channel.Colour, Vector4.UnitW, Keying.Absolute, keys);

    /// <summary>Sets the colour, at even times, and leaves the alpha alone.</summary>
    public MotionClip Tint(string path, params Rgba[] colours) =>
        Add(path, Channel.Colour, Hue, Keying.Absolute, colours.Select(Channel.Pack));

    /// <summary>Keeps the node active from one share of the clip to another, and inactive outside them.</summary>
    public MotionClip Show(string path, double from = 0, double to = 1) => Switch(path, from, to, inside: 1);

    /// <summary>Keeps the node inactive from one share of the clip to another, and active outside them.</summary>
    public MotionClip Hide(string path, double from = 0, double to = 1) => Switch(path, from, to, inside: 0);

    /// <summary>Switches the node on at keys of 1 and off at keys of 0.</summary>
    public MotionClip Active(string path, params ClipKey[] keys) =>
        Add(path, Channel.Activity, Vector4.UnitX, Keying.Absolute, keys);

    /// <summary>Shows the sprites in turn, each for an equal share of the clip.</summary>
    public MotionClip Sprites(string path, params Sprite[] frames) =>
        Sprites(path, [.. frames.Select((frame, i) => (i / (double)frames.Length, frame))]);

    public MotionClip Sprites(string path, params (double From, Sprite Sprite)[] keys) =>
        Add(
            new Track(
                path,
                Channel.Picture,
                Flat,
                Keying.Absolute,
                [.. keys.Select(key => ((float?)key.From, Channel.Pack(key.Sprite), (Ease?)null))]
            )
            {
                Pictures = [.. keys.Select(key => key.Sprite)],
            }
        );

    /// <summary>Sets a float field or property of a component; a bool one is true from 0.5 up.</summary>
    public MotionClip Field<T>(string path, string member, params ClipKey[] keys)
        where T : Component => Add(path, Channel.Member<T>(member), Vector4.UnitX, Keying.Absolute, keys);

    /// <summary>The track just added takes this ease between its keys.</summary>
    public MotionClip Eased(Ease ease) => ChangeLast(track => track.Ease = ease);

    /// <summary>The keys of the track just added are local values, whatever the rest pose.</summary>
    public MotionClip Absolute() => ChangeLast(track => track.Keying = Keying.Absolute);

    /// <summary>The track just added runs behind by a share of the loop, as a tail follows a body.</summary>
    public MotionClip Lagging(double share) => ChangeLast(track => track.Lag = (float)share);

    private MotionClip ChangeLast(Action<Track> change)
    {
        change(Tracks[^1]);
        return this;
    }

    private MotionClip Switch(string path, double from, double to, int inside) =>
        to >= 1
            ? Active(path, (0, 1 - inside), (from, inside))
            : Active(path, (0, 1 - inside), (from, inside), (to, 1 - inside));

    private MotionClip Add(string path, Channel channel, Vector4 mask, Keying keying, IEnumerable<Vector4> values) =>
        Add(new Track(path, channel, mask, keying, [.. values.Select(value => ((float?)null, value, (Ease?)null))]));

    private MotionClip Add(
        string path,
        Channel channel,
        Vector4 mask,
        Keying keying,
        ClipKey[] keys,
        Func<float, Vector4>? widen = null
    )
    {
        widen ??= value => new Vector4(value);
        return Add(
            new Track(path, channel, mask, keying, [.. keys.Select(key => (key.At, widen(key.Value), key.Ease))])
        );
    }
}
