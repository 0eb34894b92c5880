using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Building;

/// <summary>
/// On a ship that lies the other way round all aboard change sides, and what they hold may cover a neighbour's face. It goes
/// to their other hand as soon as the ship is in.
/// </summary>
internal sealed class HandsAboard : InteractableObject
{
    /// <summary>Until then nobody stands as they will.</summary>
    private const float SecondsToSettle = 0.2f;

    /// <summary>Nothing changes hands for a little less.</summary>
    private const float LeastGain = 0.5f;

    public override void PostLoad()
    {
        base.PostLoad();
        StartRoutine(ChangeHands());
    }

    private IEnumerator ChangeHands()
    {
        yield return Wait.Seconds(SecondsToSettle);
        while (Get<ShipDynamicBehaviourModel>()!.GetCurModelType() == ShipDynamicBehaviourModel.SailIn)
        {
            yield return null;
        }
        foreach (var held in GetAllBelow<ArmsUpMount>())
        {
            if (
                held.m_MountTriggerParent is CharacterTriggerHand hand
                && Array.Find(
                    hand.GetParentObject()!.GetAllBelow<CharacterTriggerHand>(),
                    palm => palm.m_MountedObject == null && palm.CanMount(held) && held.CanBeMounted(palm)
                )
                    is { } other
                && Crowd.HarmInHand(held, other, isGrave: true) + LeastGain
                    < Crowd.HarmInHand(held, hand, isGrave: true)
            )
            {
                hand.UnMount(held, force: false);
                other.Mount(held);
            }
        }
    }
}
