/*
 * Holds a guest in a bush, lets an egg peek out at random intervals and tells the ground path
 * where a bird sits. SnapSilent starts the timer and reports the place, and Release withdraws it.
 * OnPhysicsStep does the counting.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The place in a bush for a super egg, a hen or a bird. An egg peeks out while the bush is shut.</summary>
public class SuperEggsAnimalSH : SnapperHolder
{
    public const string PeekClip = "ShowOnHide2";

    public HiddenCharacterBush? m_Bush;

    private float m_Time;

    public float GetRandomTime(bool first) => Peeking.Pause(first);

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Run<BeeAnimator>(body => body.Play(AnimalSteps.IdleClip));
        m_Time = GetRandomTime(true);
        TellChicks(snapper, true, snapper.Node.Position.XY);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Run<SuperEggAutoEmotions>(moods => moods.StopAuto());
        TellChicks(snapper, false, Vec2.Zero);
    }

    public override void OnPhysicsStep()
    {
        // The subtraction comes last, so time passes only while there is a bush and it is not on;
        // otherwise the remaining pause is kept.
        if (m_Time <= 0 || m_Bush == null || m_Bush.IsOn() || (m_Time -= Clock.PhysicsDelta) > 0)
        {
            return;
        }
        // Without an egg here nothing peeks, yet a new pause is drawn.
        GetAnySnappedSnapper()?.Get<SuperEgg>()?.Peek(PeekClip);
        m_Time = GetRandomTime(false);
    }

    private static void TellChicks(Snapper mother, bool isHere, Vec2 place) =>
        mother.Run<IPathWalker>(bird =>
            GroundPath.Instance.OrNull()?.SetDragPosition(isHere, bird.GetChickenType(), place)
        );
}
