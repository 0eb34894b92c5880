/*
 * Starts from the parameter's present value, read from the animator, and writes the blend back on
 * each update; the tween lives on the animator's node.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Glides a float parameter of an animator.</summary>
public class TweenAnimatorFloat : TweenBetween<float>
{
    public StateAnimator m_Animator = null!;
    public string m_FieldName = "";

    public static TweenAnimatorFloat Begin(
        StateAnimator animator,
        float delay,
        float duration,
        float pos,
        string fieldName
    )
    {
        var tween = Between<TweenAnimatorFloat>(animator.Node, duration, animator.GetFloat(fieldName), pos);
        // Both must be set before AtOnce, which may call OnUpdate straight away.
        tween.m_Animator = animator;
        tween.m_FieldName = fieldName;
        tween.delay = delay;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        m_Animator.SetFloat(m_FieldName, Mix(from, to, factor));
}
