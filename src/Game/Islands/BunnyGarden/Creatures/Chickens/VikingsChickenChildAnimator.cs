namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Fades a chick between standing, running and pecking.</summary>
public class VikingsChickenChildAnimator : InteractableObject
{
    private const float FadeSeconds = 0.15f;

    public ClipPlayer m_Animation = null!;

    private string m_AnimationName = "";

    // A floor that comes back would leave a running chick gliding along on still legs.
    public override void OnActivate()
    {
        base.OnActivate();
        if (m_AnimationName.Length > 0)
        {
            m_Animation.Play(m_AnimationName);
        }
    }

    public void SetAnimation(string name)
    {
        if (name != m_AnimationName)
        {
            m_AnimationName = name;
            m_Animation.CrossFade(name, FadeSeconds);
        }
    }
}
