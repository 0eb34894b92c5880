namespace Marrowvale.Game.Characters;

/// <summary>The sprouts of one type, beside the <see cref="MagicAnimalManager"/>.</summary>
public class MagicAnimalManagerEntity : Component
{
    public SproutType m_Type;
    public Template[] m_Sprouts = [];
}
