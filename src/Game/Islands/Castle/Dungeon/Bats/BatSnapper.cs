/*
 * Chooses how a snapped bat is placed: the inherited placement in an ordinary holder, a shrinking
 * model in a HidingBatHole. For the hole, the effects are not played at once but wait in a
 * callback handed to that model.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A bat sits in any holder as other creatures do, but shrinks away into its own hole.</summary>
public class BatSnapper : PrimitiveCharacterSnapper
{
    private const float FinalScale = 0.05f;

    public override void SetPlacementOnSnaped(SnapperHolder snapperHolder, Node parent, bool effect)
    {
        if (snapperHolder is not HidingBatHole)
        {
            base.SetPlacementOnSnaped(snapperHolder, parent, effect);
            return;
        }

        var position = GetPositionOffset(snapperHolder);
        var rotation = GetRotationOffset(snapperHolder);
        var target = new StandardMoveShrinkDestroyPlacementModelParams(
            parent,
            position,
            rotation,
            FinalScale,
            Vanished
        );
        Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.ShrinkDestroy, "", target));

        void Vanished()
        {
            if (effect)
            {
                PlayEffects(snapperHolder);
                // The hole's override also marks the bat as inside its wall, so with effect false
                // this leaves the wall's state as it was.
                snapperHolder.PlayEffects(this);
            }
        }
    }
}
