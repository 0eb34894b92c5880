namespace Marrowvale.Game.Creatures;

/// <summary>The Dragon's face, whose eyes and ears join in its expressions.</summary>
public class DragonEmotions : CharacterEmotions
{
    public override float Play(ExpressionType type, bool loop = false, bool silent = false, float time = 1)
    {
        Run<CharacterEyes>(eyes => eyes.SetAnimationState(EyesFor(type)));
        Run<DragonEars>(ears => ears.Play(type is ExpressionType.Mad or ExpressionType.Smile ? 1 : 0));
        return base.Play(type, loop, silent, time);
    }

    private static CharacterEyesState EyesFor(ExpressionType type) =>
        type switch
        {
            ExpressionType.Mad or ExpressionType.Warcry => CharacterEyesState.Specific2,
            ExpressionType.Drink or ExpressionType.Pleasure => CharacterEyesState.Specific1,
            _ => CharacterEyesState.Auto,
        };
}

/// <summary>The Dragon's ears, which twitch idly or prick up.</summary>
public class DragonEars : AdvancedBehaviour_Old
{
    private const float FadeSeconds = 0.4f;

    public ClipPlayer m_Animation = null!;

    /// <summary>The clip for a calm face, then the one for a cross or smiling face.</summary>
    public string[] m_Animations = [];

    public void Enable(bool on) => m_Animation.Enabled = on;

    public void Play(int index) => m_Animation.CrossFade(m_Animations[index], FadeSeconds);
}
