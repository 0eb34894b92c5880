/*
 * Builds the world map as one tree of nodes when the stage asks for the scene. Install registers
 * two builders, one for the scene and one for the template of its buttons, and builds nothing
 * itself. Build then adds the start positions, input, camera, sea, islands with their routes, ship
 * and sounds under one root, and ends with the tutorial's prompts.
 */
using Marrowvale.Content.Main;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Map;

/// <summary>The world map: nine islands on a tilted sea, the ship, and the camera that flies over them.</summary>
internal static class MapScene
{
    /// <summary>
    /// Measured along the rig's up axis, which Chart.Frame turns, so it is a distance from the
    /// tilted sea and not a height in the world.
    /// </summary>
    private const float CameraHeight = 26;
    private const float FieldOfView = 50;

    /// <summary>Below the frame rate, the sea would slip under the finger.</summary>
    private const float DragSpeed = 120;

    public static void Install()
    {
        Stage.Register(MapLoader.SceneName, Build);
        Catalog.AddTemplate(GuiTemplatesManager.Folder + "Map_Template", MapScreen.Buttons);
    }

    private static void Build()
    {
        var root = new Node("Map");
        // The ship starts at the island's own Index, not its place in All, and First throws if no
        // island has that world.
        root.Add(() =>
            new MapStartComponent
            {
                m_IntroPositionTransform = AddView(root, "Intro"),
                m_CenterPositionTransform = AddView(root, "Whole"),
                m_NormalPositionTransform = AddView(root, "Home"),
                m_ShipIndex = MapIsland.All.First(island => island.World == Worlds.GiantsHarbour).Index,
            }
        );
        root.Add<MapInputProcess>();
        AddCamera(root);
        SeaLife.AddTo(root);

        var islands = new Node("Islands", root);
        var routes = new Node("Routes", root);
        Array.ForEach(MapIsland.All, island => IslandBuilder.Add(island, islands, routes));
        AddShip(root);
        AddSounds(root);
        // Reaches only nodes that are in the tree by now, so scenery must be added above it: the
        // camera draws this layer alone.
        root.Subtree().ForEach(node => node.Layer = GameLayers.Map);
        MapScreen.AddPrompts(root);
    }

    private static Node AddView(Node root, string name) =>
        Chart.Stand(name + "View", root, Chart.Sheet["Views/" + name].SheetPosition);

    /// <summary>
    /// Three nested nodes keep the movements apart. The rig takes on the chart's tilt, the pan
    /// inside it holds height and pitch, and the zoom inside that carries the camera, so zooming
    /// leaves the pan's place untouched.
    /// </summary>
    private static void AddCamera(Node root)
    {
        var rig = new Node("Rig", root) { Rotation = Chart.Frame };
        var pan = new Node("Pan", rig) { LocalPosition = Vec3.Up * CameraHeight, LocalAngles = new(Chart.Pitch, 0, 0) };
        var zoom = new Node("Zoom", pan).Add<MapZoomComponent>().Node;
        var camera = zoom.Add(() =>
            new Camera
            {
                IsPerspective = true,
                FieldOfView = FieldOfView,
                Background = Rgba.Hex("#4db4dc"),

                // The map is drawn under an island, since it lingers for a moment after the island has opened.
                Order = -10,
                LayerMask = 1 << GameLayers.Map,
            }
        );
        zoom.Add<ColliderPointer>();
        pan.Add(() =>
            new MapCameraControll
            {
                m_Camera = camera,
                m_MoveSpeed = DragSpeed,
                m_CameraMoveTransform = pan,
                m_CameraZoomTransform = zoom,
            }
        );
    }

    private static void AddShip(Node root)
    {
        var node = Chart.Afloat["Ship"].Alive(root).StandingAt(Vec2.Zero);
        node.Add(() => new MapShip { m_ShipTopWater = node["Art/Water"], m_ShipTopAir = node["Art/Air"] });
    }

    private static void AddSounds(Node root)
    {
        var sounds = Soundscape.Map.AddToMap(root).Add<MapAudioMaster>();
        // Finds only the zones that AddToMap has already made, so it must stay behind that call.
        Array.ForEach(sounds.GetAllBelow<AudioZone>(), zone => zone.Node.Add<ObeysMusicSwitch>());
    }
}
