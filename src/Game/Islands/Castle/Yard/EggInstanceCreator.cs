namespace Marrowvale.Game.Islands.Castle;

/// <summary>Which creature an egg holds; only the hen gets it out.</summary>
public class EggInstanceCreator : ObjectInstanceCreator
{
    public override void ActionDown(Vec3 mousePosition, int index) { }

    public override StateMicroSaveData? GetState() => null;

    public string GetInstanceName() => m_PossibleObjectsToCreate[0].Root.Name;
}
