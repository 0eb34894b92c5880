/*
 * Builds short demonstration scenes and gives a prop the equipment to show them. Install registers
 * a template for each entry of Films under MagicTips.Folder, and AddTips passes the same entry
 * names to a MagicTips component. A camera far from the prop draws the stage into a texture, which
 * a mesh cut to the screen's outline displays. Scene builds the part of the Lessons sheet that has
 * the clip's name, so the name of a scene method, its clip and its drawing must agree.
 */
namespace Marrowvale.Content.Features;

/// <summary>The magic tips, and the word that puts them on a screen.</summary>
internal static class TipFilms
{
    private const int ScreenPixels = 512;
    private const float HalfFrame = 2;

    /// <summary>The way from a screen to its films' stage, out of every other camera's sight.</summary>
    private static readonly Vec3 Backstage = new(0, 300);

    /// <summary>
    /// Each read builds the list anew, but the drawings are fetched only when a shot's lambda runs.
    /// Feeding has two shots that share a scene and differ in the food.
    /// </summary>
    private static (string Name, Shot[] Shots)[] Films =>
        [
            ("Hatching", [new(Hatching, () => FeatureContent.Sheet("MagicToys")[nameof(Prize.EmberDragon)])]),
            (
                "Feeding",
                [
                    new(Feeding, () => Art.Sheet("Playthings/Food")["Apple"]),
                    new(Feeding, () => Art.Sheet("Playthings/Food")["Cupcake"]),
                ]
            ),
            ("Sailing", [new(Sailing, () => Art.Sheet("Playthings/Nursery")["Teddy"])]),
            ("Unwrapping", [new(Unwrapping, () => Art.Sheet("Playthings/Nursery")["Robot"])]),
        ];

    public static void Install()
    {
        foreach (var (name, shots) in Films)
        {
            Catalog.AddTemplate(MagicTips.Folder + name, () => Film(name, shots));
        }
    }

    /// <summary>Shows the tips within the convex outline of a marker. The prop's own component starts and ends them.</summary>
    public static MagicTips AddTips(this Thing thing, string screen)
    {
        // The offset is added to the root's position as it is during this call.
        var stage = thing.Root.MarkAt("Backstage", thing.Root.Position + Backstage);
        var camera = new Node("Camera", stage).Add(() =>
            new Camera
            {
                Size = HalfFrame,
                Near = -1,
                Far = 1,
                Target = new TargetTexture(ScreenPixels, ScreenPixels),
                Enabled = false,
            }
        );
        // One name finds both the node that carries the mesh and the outline in the art.
        thing[screen].Add(() => new MeshView { Mesh = ScreenMesh(thing.Art[screen].Outline, camera.Target!) });
        return thing.Add(() =>
            new MagicTips
            {
                m_Scene = stage,
                m_Camera = camera,
                m_DelayTime = 0.4f,
                m_Scenes = [.. Films.Select(film => film.Name)],
            }
        );
    }

    /// <summary>
    /// Fills the outline with a fan of triangles from its first point: four corners give 0, 1, 2
    /// and 0, 2, 3. This covers the shape correctly only if it is convex, and needs at least three
    /// points.
    /// </summary>
    private static Mesh ScreenMesh(Vec2[] outline, Texture picture)
    {
        // Dividing both axes by the longer side keeps the square picture undistorted and centred.
        // In a box 2 wide and 1 high, the corner at (1, 0.5) from the centre gets (1, 0.75), so
        // the picture's top and bottom quarters are cut off.
        var box = Rect.Around(outline);
        return new Mesh
        {
            Vertices = Array.ConvertAll(outline, point => (Vec3)point),
            Uvs = Array.ConvertAll(
                outline,
                point => (point - box.Center) / MathF.Max(box.Width, box.Height) + Vec2.One / 2
            ),
            Triangles = [.. Enumerable.Range(1, outline.Length - 2).SelectMany(i => (int[])[0, i, i + 1])],
            Texture = picture,
        };
    }

    private static Node Film(string name, Shot[] shots)
    {
        var film = new Node(name).Add<MagicTipsContainer>().Node;
        foreach (var shot in shots)
        {
            // Scene and star are handed over as functions, so a shot's nodes are not built along
            // with this list.
            film.Add(() =>
                new MagicTipsContainerEntity
                {
                    m_Template = new(shot.Scene),
                    m_AdditionalObject = new(() => shot.Star().Show()),
                }
            );
        }

        return film;
    }

    /// <summary>
    /// The sheet's part must contain "Carried/Hand", because the pointing hand is added there.
    /// </summary>
    private static Node Scene(MotionClip clip)
    {
        var scene = FeatureContent.Sheet("Lessons")[clip.Name].Build();
        HintWords.AddHand(scene["Carried/Hand"]);
        scene.Plays(clip.Ending(ClipEnd.Stop));
        return scene;
    }

    /// <summary>
    /// The keys of different parts are timed to each other: the carry ends at 0.4, the hand hides
    /// and the food starts to shrink at 0.45, and the hearts grow from 0.62, once the food is gone
    /// at 0.6.
    /// </summary>
    private static Node Feeding() =>
        Scene(
            new MotionClip(nameof(Feeding), 3)
                .MoveX("Carried", 0, (0.4, 1.6), 1.6)
                .MoveY("Carried", 0, (0.25, 0.6), (0.4, 0.42), 0.42)
                .Scale("Thing1", 1, (0.45, 1), (0.6, 0), 0)
                .Hide("Hand", from: 0.45)
                .Squash("Eater", 1, (0.5, 1), (0.58, 0.94), (0.66, 1.02), (0.74, 0.94), (0.82, 1.02), 1)
                .Scale("Hearts", 0, (0.62, 0), (0.8, 1.1), 1)
        );

    /// <summary>
    /// The ribbon stretches to 4 as the hand rises, and both hide at 0.5. The parcel collapses
    /// between 0.45 and 0.55 while the toy grows from 0.5, so that one seems to burst out of the
    /// other.
    /// </summary>
    private static Node Unwrapping() =>
        Scene(
            new MotionClip(nameof(Unwrapping), 3.4f)
                .MoveY("Carried", 0, (0.45, 1.2), 1.2)
                .ScaleY("Ribbon", 1, (0.45, 4), 4)
                .Hide("Carried", from: 0.5)
                .Hide("Ribbon", from: 0.5)
                .Scale("Parcel", 1, (0.45, 1.25), (0.55, 0), 0)
                .Scale("Thing1", 0, (0.5, 0), (0.68, 1.6), (0.8, 1.4), 1.4)
                .Scale("Cheer", 0, (0.5, 0), (0.7, 1.1), 1)
        );

    /// <summary>
    /// The prize appears at 0.45, after the carried thing has come to rest at 0.4. It travels to
    /// the book between 0.72 and 0.88, and the book swells from 0.86 to greet it.
    /// </summary>
    private static Node Hatching()
    {
        var scene = Scene(
            new MotionClip(nameof(Hatching), 4.4f)
                .Scale("Thing1", 0, (0.1, 0), (0.25, 1), 1)
                .MoveX("Carried", 0, (0.1, 0), (0.4, 1.55), 1.55)
                .MoveY("Carried", 0, (0.1, 0), (0.25, 0.5), (0.4, -0.1), -0.1)
                .Hide("Hand", from: 0.44)
                .Scale("Prize", 0, (0.45, 0), (0.56, 0.8), (0.75, 0.7), (0.9, 0), 0)
                .MoveX("Prize", 0, (0.72, 0), (0.88, 1.24), 1.24)
                .MoveY("Prize", 0, (0.72, 0), (0.88, 0.64), 0.64)
                .Scale("Book", 1, (0.86, 1), (0.93, 1.25), 1)
        );
        // These drawings come from other sheets, so they are hung in the scene's empty places
        // after it is built. The prize's picture goes on top of its badge.
        Wonders.Sheet["DragonNest"].Show(scene["Nest"]);
        Hud.Drawing["Stickers"].Show(scene["Book"]);
        Prize.EmberDragon.AddPicture(Album.Drawing["MiniDragonBadge"].Show(scene["Prize"]));
        return scene;
    }

    /// <summary>
    /// From 0.4 the shores slide 3.1 to the left while the boat only rocks, which makes it seem to
    /// sail without leaving the frame.
    /// </summary>
    private static Node Sailing() =>
        Scene(
            new MotionClip(nameof(Sailing), 4.6f)
                .MoveX("Carried", 0, (0.3, 1.4), 1.4)
                .MoveY("Carried", 0, (0.15, 0.7), (0.3, -0.25), -0.25)
                .Hide("Hand", from: 0.36)
                .MoveX("Shores", 0, (0.4, 0), -3.1)
                .Turn("Boat", 0, (0.4, 0), 3, -3, 3, 0)
        );

    /// <summary>A scene, and the picture that stands in it at "Thing1".</summary>
    private sealed record Shot(Func<Node> Scene, Func<ArtPart> Star);
}
