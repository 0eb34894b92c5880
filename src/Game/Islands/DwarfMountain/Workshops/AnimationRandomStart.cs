namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Starts a loop somewhere in its middle, so that like things do not move in step.</summary>
public class AnimationRandomStart : Component
{
    public override void OnActivate()
    {
        if (Get<ClipPlayer>()?.Playbacks.FirstOrDefault() is { } loop)
        {
            loop.Time = Rng.Range(0, loop.Length);
        }
    }
}
