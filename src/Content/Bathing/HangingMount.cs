namespace Marrowvale.Content.Bathing;

/// <summary>A pail hangs from the hand, where a bather would hold it out of sight under the water.</summary>
internal sealed class HangingMount : ArmsUpMount
{
    public override bool CanBeMounted(CharacterTrigger ct) => ct.GetAbove<BathSeat>() is null && base.CanBeMounted(ct);
}
