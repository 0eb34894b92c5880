/*
 * Swaps the parts below the composition for one living dragon in m_Holder, and back again.
 * AnimationProcess calls the public methods as the animation passes a threshold, and EndAnimation
 * calls them again at its end, so each returns early when there is nothing left to convert. A
 * record carries the parts, their paths and the colours across, and PassFire carries the kind and
 * time of the fire.
 */
namespace Marrowvale.Game.Creatures;

// From parts to a dragon, and back.
public partial class DragonComposition
{
    private const string DragonTemplate = "ColorDragon";

    public void CreateCharacterIfPossible()
    {
        if (!ProperNotTemplatePartsCount())
        {
            return;
        }

        DestroyAtOnce(Ghosts());
        var record = ColorDragonCharacter.BuildMicroSaveData(this);
        var dragon = Create(TemplatesManager.Instance.GetTemplate(DragonTemplate)!);
        dragon.Get<ColorDragonCharacter>()!.ApplyState(record);
        m_Holder.FastSnap(dragon.Get<Snapper>()!);
        PassFire(from: Node, to: dragon);
        // Destroyed only after the fire has been copied from below this node, and at once, so that
        // the next count finds no real parts.
        DestroyAtOnce(GetAllBelow<DragonObjectType>());
    }

    public void CreatePartsIfPossible()
    {
        if (m_Holder.GetAnySnappedSnapper() is not { } dragon)
        {
            return;
        }

        if (dragon.Get<ColorDragonCharacter>()?.GetState() is ColorDragonMicroSaveData record)
        {
            CreateParts(record);
            ApplyState(record.Colors);
            CreateMissingGhosts();
        }
        RunChilds<CompositorObjectBehaviourModel>(part => part.SetCompositor(m_Compositor));
        // Needs the new parts in place and the old dragon still alive.
        PassFire(from: dragon.Node, to: Node);
        m_Holder.ForcedRelease(dragon);
        SceneObjectHelper.SafeDestroyObject(dragon.Node);
        (m_Compositor as DragonCompositor)?.PostCreateParts();
        m_Compositor?.RefreshColor();
        RefreshColors();
    }

    private static Node Create(Template template) =>
        ObjectInstanceCreator.StaticCreateObject(template, Vec3.Zero, Quat.Identity, 1);

    private static void DestroyAtOnce(IEnumerable<DragonObjectType> parts)
    {
        // Those that sat on an earlier one have gone with it.
        foreach (var part in parts.Where(part => part != null))
        {
            SceneObjectHelper.SafeDestroyObject(part.Node, immediate: true);
        }
    }

    private static void PassFire(Node from, Node to)
    {
        foreach (var source in from.GetAllBelow<ColorDragonFire>())
        {
            StaticRunChilds<ColorDragonFire>(
                to,
                fire => fire.SetFireIndex(source.GetFireIndex(), setNotAdd: true, source.GetFireTime())
            );
        }
    }

    private void CreateParts(ColorDragonMicroSaveData record)
    {
        var paths = record.Paths = Array.ConvertAll(
            record.Paths,
            path => path.Replace($"{ColorDragonCharacter.ModelPath}/", "")
        );
        foreach (var (j, id) in record.Ids.Index())
        {
            var part = Create(TemplatesManager.Instance.GetTemplate(id)!);
            Node.Find(paths[j])!.Get<SnapperHolder>()!.FastSnap(part.Get<Snapper>()!);
            // Recorded paths use PartName for a placed part, but the new node has its own name.
            // Once slot "A" is filled, a later "A/", PartName, "/B" becomes "A/", the new name,
            // "/B". A part must therefore come before those that sit on it.
            for (var later = j + 1; later < paths.Length; later++)
            {
                paths[later] = paths[later]
                    .Replace($"{paths[j]}/{ColorDragonCharacter.PartName}", $"{paths[j]}/{part.Name}");
            }
        }
    }
}
