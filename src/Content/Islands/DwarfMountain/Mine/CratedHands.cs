/*
 * Keeps the hands of the guest in the standing hiding place in step with the crate this component
 * sits on, checking every frame whether the crate stands before it.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>Whoever stands behind the crate's boards takes nothing in the hands, where it would be out of sight.</summary>
internal sealed class CratedHands : Component
{
    private const float HalfWidth = 1;

    public override void OnFrame()
    {
        // The left hand's state stands for both, since they are set together, so decisions are
        // written only when the answer changes.
        if (
            RegisterManager.Find<SpecificKeyRegistrator>()?.GetObjectByKey(MineToys.HiderKey)
                is UnderBoxHiderCharacterSnapperHolder { m_Stand: true } place
            && place.GetAnySnappedSnapper() is { } guest
            && guest.IsDecided<LeftHandDecisionType>() != IsBefore(place.Node)
        )
        {
            guest.Decide<LeftHandDecisionType>(IsBefore(place.Node));
            guest.Decide<RightHandDecisionType>(IsBefore(place.Node));
        }
    }

    /// <summary>
    /// An offset of 0.9 sideways counts, one of exactly 1 does not.
    /// </summary>
    private bool IsBefore(Node place) =>
        Node.Get<DiamondBoxBehaviourModel>()!.GetCurModelType() == PlacementStates.IdleGround
        && Node.Position.Z < place.Position.Z
        && Math.Abs(Node.Position.X - place.Position.X) < HalfWidth;
}
