namespace Marrowvale.Game.Characters;

/// <summary>Stops a thing's ropes and chains from swinging.</summary>
public class DynamicVerletSystemSelectificator : SelificatorBase
{
    public override void SetGui() => DynamicVerletSystem.SafeRunForSystem(Node, system => system.SetActivity(false));

    public override void SetGame() => DynamicVerletSystem.SafeRunForSystem(Node, system => system.SetActivity(true));
}
