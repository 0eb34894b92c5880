/*
 * Fills the screen's width with copies of each template tile and keeps it filled as the tray
 * moves. ToggleDynamicBG makes the copies once and destroys the templates. From then on,
 * OnLateFrame compares the outer tiles with the camera's view and moves a tile from one end to the
 * other when a gap would show. This relies on the children's sibling order matching their order
 * from left to right.
 */
namespace Marrowvale.Game.Characters;

/// <summary>The tray's background: a strip of tiles that are moved from one end to the other as the row scrolls.</summary>
public class DynamicCharSelectionBG : Component
{
    private const string LeftEdge = "LeftEdge";
    private const string RightEdge = "RightEdge";

    public Node[] m_repeatObjects = [];

    private Camera mainCamera = null!;
    private float screenWidth;
    private float objWidth;
    /// <summary>
    /// OnLateFrame waits for this, because mainCamera is not set before the tiles are laid out.
    /// </summary>
    private bool m_Generated;

    public void ToggleDynamicBG()
    {
        if (m_Generated)
        {
            return;
        }
        mainCamera = CameraControll.Instance.GetCamera();
        MeasureScreen();
        foreach (var tile in m_repeatObjects.Where(tile => tile != null))
        {
            LayOut(tile);
        }
        m_Generated = true;
    }

    public void GenerateDynamicBG()
    {
        m_Generated = false;
        ToggleDynamicBG();
    }

    public override void OnLateFrame()
    {
        // Each pass moves at most one tile, so the array's length limits how many can move in one
        // frame.
        for (var i = 0; m_Generated && i < m_repeatObjects.Length; i++)
        {
            repositionChildObjects();
        }
    }

    private void MeasureScreen() => screenWidth = mainCamera.Size * mainCamera.Aspect * 2;

    private void LayOut(Node tile)
    {
        objWidth = tile[RightEdge].LocalPosition.X - tile[LeftEdge].LocalPosition.X;
        // Two tiles more than the screen needs: a width of 18 with tiles of 5 gives 4 + 2 = 6
        // copies.
        var count = Maths.CeilToInt(screenWidth / objWidth) + 2;
        for (var i = 0; i < count; i++)
        {
            var copy = tile.Copy(Node);
            copy.Name = $"{tile.Name}{i}";
            copy.LocalPosition = tile.LocalPosition.WithX(objWidth * i);
        }
        tile.Destroy();
    }

    private void repositionChildObjects()
    {
        // Measured on each pass, so a change in the camera's size or aspect is followed.
        MeasureScreen();
        if (Node.Children is not [var first, .., var last])
        {
            return;
        }
        var centre = mainCamera.Node.Position.X;
        if (last[RightEdge].Position.X < centre + screenWidth / 2)
        {
            first.MakeLastSibling();
            // Half a tile past the right edge is the new centre: with the last tile at 25, its
            // edge at 2.5 and a width of 5, the tile goes to 30.
            first.LocalPosition = last.LocalPosition + Vec3.Right * (last[RightEdge].LocalPosition.X + objWidth / 2);
        }
        else if (first[LeftEdge].Position.X > centre - screenWidth / 2)
        {
            last.MakeFirstSibling();
            last.LocalPosition = first.LocalPosition + Vec3.Right * (first[LeftEdge].LocalPosition.X - objWidth / 2);
        }
    }
}
