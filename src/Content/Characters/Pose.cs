namespace Marrowvale.Content.Characters;

/// <summary>Which arm or leg: the character's right is on the screen's left.</summary>
internal enum Side
{
    Right = -1,
    Left = 1,
}

/// <summary>
/// A looping clip of the rig. Values are spread evenly over the loop, which closes by itself; limbs are given in
/// degrees outwards, so that the same numbers suit both sides.
/// </summary>
internal sealed class Pose(string name, float seconds)
{
    private const string Hips = "Body1";
    private const string Skirt = "SkirtBody";
    private const string Hem = "SkirtHem";
    private const string Coat = "BodyCoat";

    private readonly MotionClip _clip = new MotionClip(name, seconds).Looping();

    public static implicit operator MotionClip(Pose pose) => pose._clip;

    public Pose Rise(params double[] heights) => With(_clip.MoveY(Hips, Loop(heights)));

    public Pose Shift(params double[] across) => With(_clip.MoveX(Hips, Loop(across)));

    /// <summary>Turns the whole body about the hips, counter-clockwise.</summary>
    public Pose Lean(params double[] degrees) => With(_clip.Turn(Hips, Loop(degrees)));

    public Pose Bend(params double[] degrees) =>
        With(_clip.Turn("Spine1", Loop(degrees, 0.5)).Turn("Spine2", Loop(degrees, 0.5)));

    /// <summary>Lifts the chest.</summary>
    public Pose Breath(params double[] heights) => With(_clip.MoveY("Spine2", Loop(heights)));

    /// <summary>Tilts the head, a moment after the body.</summary>
    public Pose Head(params double[] degrees) => With(_clip.Turn("Head 1", Loop(degrees)).Lagging(0.06));

    public Pose Nod(params double[] heights) => With(_clip.MoveY("Head 1", Loop(heights)).Lagging(0.06));

    /// <summary>Shortens and widens the skirt: 0 hangs, 1 is spread over a seat.</summary>
    public Pose Flare(params double[] shares) =>
        With(_clip.ScaleX(Skirt, Loop(shares, 0.2, 1)).ScaleY(Skirt, Loop(shares, -0.35, 1)));

    /// <summary>
    /// Sits facing us: the thighs come towards us, so that only the knees are seen of them, and the skirt lies on the lap
    /// and leaves the seat and the lower legs in sight.
    /// </summary>
    public Pose Lap()
    {
        const double Thigh = 0.26;
        const double Foreshortening = 0.8;
        foreach (var side in Enum.GetValues<Side>())
        {
            _clip.ScaleY($"{side}Leg1 1/Leg1", Foreshortening).ScaleY($"{side}Leg1 1/{side}Sprite1", Foreshortening);
            _clip.MoveY($"{side}Leg2 1", Thigh * (1 - Foreshortening));
        }

        return With(_clip.ScaleX(Hem, 0.9).ScaleY(Hem, 0.3));
    }

    /// <summary>Gathers up the cape, so that it leaves the legs and what is below them in sight.</summary>
    public Pose Gathered() => With(_clip.ScaleY(Coat, 0.5).ScaleX($"{Coat}Sprite", 0.9).ScaleY($"{Coat}Sprite", 0.8));

    public Pose Arm(Side side, double[] shoulder, double[] elbow, double[]? wrist = null) =>
        Limb($"{side}Arm", side, shoulder, elbow, wrist ?? [0]);

    public Pose Leg(Side side, double[] hip, double[] knee, double[]? ankle = null) =>
        Limb($"{side}Leg", side, hip, knee, ankle ?? [0]);

    public Pose Arms(double[] shoulder, double[] elbow, double[]? wrist = null) =>
        Arm(Side.Right, shoulder, elbow, wrist).Arm(Side.Left, shoulder, elbow, wrist);

    public Pose Legs(double[] hip, double[] knee, double[]? ankle = null) =>
        Leg(Side.Right, hip, knee, ankle).Leg(Side.Left, hip, knee, ankle);

    /// <summary>Both arms, the left half a loop after the right.</summary>
    public Pose ArmsInTurn(double[] shoulder, double[] elbow) =>
        Arm(Side.Right, shoulder, elbow).Arm(Side.Left, Later(shoulder), Later(elbow));

    public Pose LegsInTurn(double[] hip, double[] knee, double[]? ankle = null) =>
        Leg(Side.Right, hip, knee, ankle).Leg(Side.Left, Later(hip), Later(knee), Later(ankle ?? [0]));

    /// <summary>Bends both knees by so many degrees, and lowers the hips so that the feet stay on the ground.</summary>
    public Pose Crouch(params double[] degrees)
    {
        const double LegLength = 0.51;
        return Legs(degrees, [.. degrees.Select(angle => -2 * angle)], degrees)
            .Rise([.. degrees.Select(angle => LegLength * (Math.Cos(angle * Maths.Deg2Rad) - 1))]);
    }

    /// <summary>Swings the hips to the side over feet that stay where they are.</summary>
    public Pose SwayHips(params double[] across)
    {
        const double DegreesPerUnit = 113;
        double[] outwards = [.. across.Select(x => x * DegreesPerUnit)];
        double[] inwards = [.. outwards.Select(angle => -angle)];
        return Shift(across).Leg(Side.Right, outwards, [0], inwards).Leg(Side.Left, inwards, [0], outwards);
    }

    public Pose KeyFrame(double at, string key) => With(_clip.Event(at, nameof(AnimationKeyFramePass.KeyFrame), key));

    private static ClipKey[] Loop(double[] values, double factor = 1, double offset = 0) =>
        [.. (values.Length == 1 ? values : [.. values, values[0]]).Select(value => (ClipKey)(offset + value * factor))];

    private static double[] Later(double[] values) =>
        [.. values[(values.Length / 2)..], .. values[..(values.Length / 2)]];

    private Pose Limb(string limb, Side side, params double[][] joints)
    {
        foreach (var (index, degrees) in joints.Index())
        {
            _clip.Turn($"{limb}{index + 1} 1", Loop(degrees, (int)side));
        }

        return this;
    }

    private Pose With(MotionClip _) => this;
}
