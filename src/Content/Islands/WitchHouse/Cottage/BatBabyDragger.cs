namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The baby never turns round, or it would lie with its feet on the pillow.</summary>
internal sealed class BatBabyDragger : FlipObjectDragger
{
    public override void SetFlip(bool flip) => base.SetFlip(false);
}
