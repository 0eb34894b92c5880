/*
 * Sets up what an island has before its builder adds any floor. The constructor calls AddCamera
 * first, because the buttons hang from the camera's node, and AddManagers last, because it hands
 * the finished camera, buttons, tray, Tops and Ship to the components that need them. What depends
 * on the floors is filled in later by Build, which looks up the CameraFloorer added here to give
 * it the floor areas and the first floor.
 */
using Marrowvale.Content.Bathing;
using Marrowvale.Content.Magic;
using Marrowvale.Content.Main;
using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Building;

// The managers and the camera, which are the same on every island.
internal sealed partial class Island
{
    /// <summary>
    /// Half the height of the view: 5 shows 10 units from top to bottom, and at an aspect of 1.5
    /// PublishFirstState keeps the camera 7.5 units from a floor's sides.
    /// </summary>
    private const float ViewSize = 5;
    private const float DancingDistance = 6;
    private const float NewStickerZoom = 3.4f;
    private const float DepthPerFinger = -1;

    private static readonly Vec3 FarAway = new(-1000, -1000);

    /// <summary>
    /// AddManagers puts one of each on Registers, so a builder that adds one of these again would
    /// double it.
    /// </summary>
    private static readonly Type[] Registrators =
    [
        typeof(AllObjectsRegistrator),
        typeof(DragObjectsRegistrator),
        typeof(DynamicObjectsRegistrator),
        typeof(ElevatorsRegistrator),
        typeof(InGameCharactersRegistrator),
        typeof(ObjectDropRegistrator),
        typeof(PlacementModelsRegistrator),
        typeof(ShipRegistrator),
        typeof(SnowmanRegistrator),
        typeof(SpecificKeyRegistrator),
        typeof(StaticObjectsRegistrator),
        typeof(ZetArrangerRegistrator),
        typeof(SnakeDragonLairRegistrator),
        typeof(SnakeDragonRegistrator),
        typeof(WormRegistrator),
        typeof(FlowersRegistrator),
    ];

    private void AddManagers()
    {
        Registers.Add<RegisterManager>();
        foreach (var registrator in Registrators)
        {
            Registers.Add(registrator);
        }

        Registers.Add(() => new MusicBandLogic { m_MinDistanceForDance = DancingDistance });
        Registers.Add<SnakeFluteLogic>();
        Managers.Add<ColorDragonLogic>();
        Managers.Add<GravityManager>();
        Managers.Add<PhysicsButtons>();
        Outfits.AddManager(Managers);
        Garments.AddManager(Managers);
        Patches.AddManager(Managers);
        KitTables.AddManager(Managers);
        Spells.AddManagers(Managers);
        Statues.AddManager(Managers);
        Diamonds.AddPalettes(Managers);
        // Tops is still empty here. The manager holds the node, so scenery that is added to it
        // later is included.
        Managers.Add(() => new TopsManager { m_Tops = [Tops] });
        Managers.Add(() => new AnalyticsScreenZonesManager { m_Camera = Camera, m_LayerMask = 1 << GameLayers.Zones });
        Managers.Add(() => new HiddenObjects { m_Destination = Managers.MarkAt("Hidden", FarAway) });
        Managers.Add(() => new ProjectShareSaveManager { m_DestinationTransform = Ship });

        // Dragged things hang from the island's root and not from the camera, unlike the top layer
        // below, which moves with the view.
        Destinations.m_DraggingFolder = new Node("Dragging", Root) { Position = new(0, 0, Depths.Dragged) };
        Destinations.m_DraggingFolder.Add(() => new DragObjectsSorter { ZetIntervals = DepthPerFinger });
        Destinations.m_TopLayer = Camera.Node.MarkAt("TopLayer", new(0, 0, Depths.TopLayer));
        // Only width and height are enlarged; a depth scale of 1 keeps the distances between
        // layers as they are.
        Destinations.m_TopLayer.LocalScale = new(NewStickerZoom, NewStickerZoom, 1);
        new Node("ViewBody", Root).Add(() =>
            new CameraPhysicsBody { m_Camera = Camera, m_BodyType = PhysicsBodyType.Camera }
        );

        // AddCamera has put this on the rig already, so the lookup relies on the constructor's
        // order.
        var control = Rig.Get<CameraControll>()!;
        control.m_ButtonsParent = Hud.Root;
        control.m_MomentalAutoRefreshTransforms = [Tray.Node];
    }

    private Camera AddCamera()
    {
        var node = new Node("Camera", new Node("Parent", Rig)) { Tag = Camera.MainTag };
        node.LocalPosition = new(0, 0, Depths.Camera);
        var camera = node.Add<Camera>();
        camera.Size = ViewSize;
        // Far is measured from the camera, so its own depth is taken off: with the camera at -10
        // and the furthest depth at 20 it would be 30.
        camera.Far = Depths.Furthest - Depths.Camera;
        // Stays only where a builder does not call Sky.
        camera.Background = Rgba.Hex("#bfe6f5");
        // Everything is drawn except these two layers: each shift makes one layer's bit, and the
        // inversion clears both.
        camera.LayerMask = ~(1 << GameLayers.Gui | 1 << GameLayers.Map);
        node.Add<PrePostRender>();

        Rig.Add(() => new CameraControll { m_Camera = camera });
        Rig.Add(() => new CameraFloorer { m_SoftOffset = Floor.Bleed });
        Rig.Add<CameraUserMover>();
        Rig.Add<CameraZoomer>();
        Rig.Add<CameraParentSelectorMover>();
        return camera;
    }
}
