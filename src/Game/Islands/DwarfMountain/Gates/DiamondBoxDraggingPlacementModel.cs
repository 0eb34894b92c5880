namespace Marrowvale.Game.Islands.DwarfMountain;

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
