namespace Marrowvale.Game.Runtime;

/// <summary>The drags under way, so that what is held can stay under its finger while the camera moves.</summary>
public class DragObjectsRegistrator : RegisterManagerModuleBase<StandardDraggingPlacementModel>
{
    public int Count => m_ObjectsDic.Count;

    /// <summary>The drags by age, for those who look in every frame.</summary>
    public StandardDraggingPlacementModel At(int index) => m_ObjectsDic.GetAt(index).Value;

    public void Positioning(Vec2 displacement)
    {
        foreach (var drag in GetObjectsArrayCopy())
        {
            drag.Displace(displacement);
        }
    }
}
