using Marrowvale.Game.Features;

namespace Marrowvale.Game.WorldMap;

/// <summary>The player's camera, which also tells the tutorial how much was dragged and zoomed.</summary>
public class MapCameraUserDragMoverWithTutorial : MapCameraUserDragMover
{
    public override void ProcessCameraInputsHold(Vec2 position, float zoomdif)
    {
        base.ProcessCameraInputsHold(position, zoomdif);
        TutorialManagerTumbo.Instance.A_Hold(m_Diference.Length);
    }

    public override void PassZoom(float zoomdif, Vec2 position)
    {
        base.PassZoom(zoomdif, position);
        TutorialManagerTumbo.Instance.A_Zoom(zoomdif);
    }
}
