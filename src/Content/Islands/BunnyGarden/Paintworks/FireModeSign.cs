using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>Shows one drop or three on the button, as the paint gun fires once or again and again.</summary>
internal sealed class FireModeSign : Component
{
    public GardensPosterGun Gun = null!;
    public Node Single = null!;
    public Node Rapid = null!;

    public override void OnLateFrame()
    {
        Single.SetActive(!Gun.m_AutoMode);
        Rapid.SetActive(Gun.m_AutoMode);
    }
}
