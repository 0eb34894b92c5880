/*
 * Reacts to a bump in one call to Hit: sound and clip first, then a small shove through the boat's
 * own behaviour, then laughter from everyone aboard.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The boat in the snake dragon's cove: a bump rocks it, sends it on a little and delights its passengers.</summary>
public class SnakeDragonBoat : InteractableObject
{
    public const string HitClip = "Hit";
    public const string IdleClip = "Idle";
    private const float ThudDelay = 0.1f;
    private const float SecondsToCalm = 5.5f;
    private const float Push = 0.01f;

    public ClipPlayer m_Animation = null!;

    public void Hit()
    {
        // A missing parent or a boat that is being pressed ignores the bump altogether, so the
        // shove cannot replace the state of a held boat.
        if (GetParentObject() is not { m_Pressed: false } boat)
        {
            return;
        }

        Node.PlaySound(VikingSounds.GroundThud, ThudDelay);
        m_Animation.Stop();
        m_Animation.Play(HitClip);
        m_Animation.CrossFade(IdleClip, SecondsToCalm);
        boat.Run<BehaviourModelBase>(behaviour =>
            (
                behaviour.CreatePlacementModel(WheelBarrowBehaviourModel.Inertion)
                as WheelBarrowInertionPlacementModelBase
            )?.SetDirection(Push)
        );
        foreach (var face in boat.GetAllBelow<CharacterEmotions>())
        {
            // Without this, a passenger whose expression is still cooling down could miss the
            // laugh; the random delay keeps them from laughing in unison.
            face.ClearCoolDowns();
            face.PlayExpressionDelayed(ExpressionType.Laugh, Rng.Range(0.5f, 2f));
        }
    }
}
