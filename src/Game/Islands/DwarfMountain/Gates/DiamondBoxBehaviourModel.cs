namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The states of a box under which somebody hides.</summary>
public class DiamondBoxBehaviourModel : StandardDynamicBehaviourModel
{
    /// <summary>The key under which the hiding place is registered.</summary>
    public string m_ObjectKey = "";

    public DiamondBoxBehaviourModel() => Add(PlacementStates.InputDown, typeof(DiamondBoxDraggingPlacementModel));

    public string GetKey() => m_ObjectKey;
}

/// <summary>The lifted box, at which whoever hid under it stands up.</summary>
public class DiamondBoxDraggingPlacementModel : InputObjForGUIDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        var key = ((DiamondBoxBehaviourModel)m_Parent).GetKey();
        var place = RegisterManager.Find<SpecificKeyRegistrator>()?.GetObjectByKey(key);
        (place as UnderBoxHiderCharacterSnapperHolder).OrNull()?.SetStand(true, silent: false);
    }
}
