namespace Marrowvale.Game.Characters;

/// <summary>A place on a magic animal where a wing, a horn, a tail or an ear can grow.</summary>
public class MagicAnimalSprout : AdvancedBehaviour_Old
{
    public SproutType m_Type;
    public ClipPlayer? m_Animation;
    public Node m_SproutTransform = null!;

    /// <summary>Keeps the sprouts of several animals from moving in step.</summary>
    public override void OnActivate()
    {
        if (m_Animation.OrNull()?.DefaultPlayback is { } motion)
        {
            motion.NormalizedTime = Rng.Range(0f, 1f);
        }
    }

    public SproutType GetSproutType() => m_Type;

    public Node? CreateSprout(int index)
    {
        var sprout = MagicAnimalManager.Instance.GetSprout(m_Type, index);
        if (sprout != null)
        {
            sprout.SetParent(m_SproutTransform);
            SceneObjectHelper.Identity(sprout);
        }

        return sprout;
    }

    public void SetColors(Rgba body, Rgba light) =>
        StaticRunChildsObjectScope<MagicAnimalSproutRoot>(m_SproutTransform, sprout => sprout.SetColors(body, light));
}
