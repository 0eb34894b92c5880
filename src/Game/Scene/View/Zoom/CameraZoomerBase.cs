namespace Marrowvale.Game.Scene;

/// <summary>The one component on a camera rig that decides how much the camera shows.</summary>
public class CameraZoomerBase : AdvancedBehaviour_Old
{
    private const float SizePerSecond = 3;

    protected float m_PrevOrthoSize;

    protected CameraControll Island => Get<CameraControll>()!;

    /// <summary>Tells what rides with the camera that its size has changed.</summary>
    public void OnZooming()
    {
        var drags = RegisterManager.Find<DragObjectsRegistrator>()?.GetObjectsArrayCopy() ?? [];
        foreach (var character in drags.OfType<InputCharacterDraggingPlacementModel>())
        {
            character.OrthoSizeChanged();
        }
        StaticRunChilds<UniversalSelectorBase>(Island.GetCamera(), selector => selector.OrthoSizeChanged());
        Island.RefreshContinuesPhysics();
    }

    protected void StepTowards(float size) =>
        Apply(Maths.MoveTowards(m_PrevOrthoSize, size, SizePerSecond * Clock.Delta));

    /// <summary>The camera's node is scaled too, so that the buttons under it keep their size on the screen.</summary>
    protected void Apply(float size)
    {
        if (size == m_PrevOrthoSize)
        {
            return;
        }
        var camera = Island.GetCamera();
        var scale = size / Island.GetInitialOrthoSize();
        camera.Size = m_PrevOrthoSize = size;
        camera.Node.LocalScale = new(scale, scale, 1);
        OnZooming();
    }
}
