namespace Marrowvale.Game.Characters;

/// <summary>A harpy, who keeps the colours, claws and head that her template has.</summary>
public class CharacterHarpy : Character
{
    public override void Init() { }
}
