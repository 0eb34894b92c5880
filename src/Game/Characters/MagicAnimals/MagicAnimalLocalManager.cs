namespace Marrowvale.Game.Characters;

/// <summary>The pictures that tell which animal a brew will make.</summary>
public class MagicAnimalLocalManager : AdvancedBehaviour_Old
{
    public static MagicAnimalLocalManager Instance = null!;

    public Sprite?[] m_Logos = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public Sprite? GetLogo(int index) => m_Logos.Entry(index, null);
}
