namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A hammer that knocks away for as long as it is held against a ship.</summary>
public class HammerOnShip : BoilPistol
{
    public const string Clip = "Hammer_Ship";

    public ClipPlayer m_Animation = null!;

    public override void OnCreate() => Track(Contact, Contact);

    public override void Refresh() => ShowStrokes(m_Animation, Clip);
}
