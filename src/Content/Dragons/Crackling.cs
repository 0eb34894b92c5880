namespace Marrowvale.Content.Dragons;

/// <summary>Runs the zigzag of a bolt along its line.</summary>
internal sealed class Crackling : Component
{
    private const float LengthsPerSecond = 2.5f;

    public override void OnFrame()
    {
        if (Get<LineView>() is { Enabled: true } line)
        {
            line.OwnMaterial.TextureOffset = new(-Maths.Repeat(Clock.Time * LengthsPerSecond, 1), 0);
        }
    }
}
