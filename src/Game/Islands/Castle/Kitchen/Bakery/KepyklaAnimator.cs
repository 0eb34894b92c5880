namespace Marrowvale.Game.Islands.Castle;

/// <summary>Moves the oven's face, and sees to it that only the latest request counts.</summary>
public class KepyklaAnimator : InteractableObject
{
    public const string TongueOut = "TongueOut";
    public const string TongueIn = "TongueIn";
    public const string Click = "Click";
    public const string Bake = "Bake";

    private const float LongerThanAnyClip = 10;

    public StateAnimator m_Animator = null!;

    private string m_PrevTrigger = "";

    public override void Init()
    {
        base.Init();
        m_Animator.KeepsState = true;
    }

    /// <param name="trigger">One of the constants.</param>
    /// <param name="fast">The change is complete within this call.</param>
    public void Set(string trigger, bool fast)
    {
        if (m_PrevTrigger.Length > 0)
        {
            m_Animator.ResetTrigger(m_PrevTrigger);
        }

        m_Animator.SetTrigger(m_PrevTrigger = trigger);
        if (fast)
        {
            m_Animator.Advance(LongerThanAnyClip);
        }
    }
}
