namespace Marrowvale.Game.Runtime;

/// <summary>The cover behind which the title, the map and the islands change places.</summary>
public class Fader : GlobalFader
{
    public static new Fader Instance = null!;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        ShowInitialAlpha();
    }

    public override void OnTearDown() => InstanceStop(ref Instance);
}
