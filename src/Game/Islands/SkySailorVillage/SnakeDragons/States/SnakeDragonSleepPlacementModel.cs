/*
 * Holds a sleeping pose whose key frames pair each snore sound with an opening or closing face.
 * Construct and Leave both go through SetAsleep, so whatever sleep switches on is switched off
 * again on leaving.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon lays its head down and snores.</summary>
public class SnakeDragonSleepPlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "Sleep";

    public override void Construct()
    {
        StartAnimation(Clip, QuickFade);
        SetAsleep(true);
        SetLongTime(Rng.Range(9f, 15f));
    }

    public override void AnimationKeyFrame(string key)
    {
        if (key == SnakeDragonKeys.Sleep1)
        {
            GetTransform().PlaySound(VikingSounds.SnoreIn1);
            Run<SnakeDragonEmotions>(face => face.Open());
        }
        else if (key == SnakeDragonKeys.Sleep2)
        {
            GetTransform().PlaySound(VikingSounds.SnoreOut1);
            Run<SnakeDragonEmotions>(face => face.Close());
        }
    }

    protected override void Leave() => SetAsleep(false);

    private void SetAsleep(bool asleep)
    {
        var state = asleep ? CharacterEyesState.Closed : CharacterEyesState.Auto;
        // The eyes are sought on the parent object and skipped if there is none, while the Zzz is
        // sought among the children.
        m_Parent.GetParentObject()?.Run<CharacterEyes>(eyes => eyes.SetAnimationState(state));
        RunChilds<CharacterZzz>(zzz => zzz.Enable(asleep, silent: false));
    }
}
