namespace Marrowvale.Content.Dragons;

/// <summary>On a dragon's saddle: a harpy, who is long herself, turns round with it, or her tail would hide its face.</summary>
internal sealed class HarpyTurn : Component
{
    public override void OnLateFrame()
    {
        if (
            Get<ColorDragonCharacterSH>()?.GetAnySnappedSnapper()?.Node is { } rider
            && rider.Has<CharacterHarpy>()
            && GetAbove<FlipObjectDragger>() is { } dragon
        )
        {
            var width = MathF.Abs(rider.LocalScale.X);
            rider.LocalScale = rider.LocalScale.WithX(dragon.GetFlip() ? -width : width);
        }
    }
}
