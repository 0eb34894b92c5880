namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Tells a seed pack of the moment in its clip at which it crumples.</summary>
public class SeedPackCrumbleHelper : Component
{
    public SeedPack m_SeedPack = null!;

    public void SeedPackCumble() => m_SeedPack.SeedPackCrumble();
}
