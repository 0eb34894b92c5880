namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The states of the parrot, which flies down where others would fall.</summary>
public class PapugaBehaviourModel : PrimitiveCharacterBehaviourModel
{
    public PapugaBehaviourModel() => Add(PlacementStates.PostDrag, typeof(PapugaGravityPlacementModel));
}
