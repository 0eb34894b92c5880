namespace Marrowvale.Game.Props;

/// <summary>
/// What the stands of the ship, the snowman and the mannequin have in common: none is ever left without a work, and a ghost
/// marks every part that the work lacks.
/// </summary>
internal static class KitStands
{
    extension(SnapperHolder stand)
    {
        /// <summary>Begins a new work on an empty stand.</summary>
        public void EnsureWork(Template source)
        {
            if (stand.GetAnySnappedSnapper() == null)
            {
                stand.FastSnap(Create(source));
            }
        }

        /// <summary>Puts a ghost into its slot.</summary>
        /// <param name="template">Of the ghost.</param>
        /// <param name="old">The part that is leaving that slot, if any; the ghost takes over what hangs on it.</param>
        /// <param name="compositor">The station.</param>
        public void AddGhost(Template template, BehaviourModelBase? old, Compositor? compositor)
        {
            var ghost = Create(template);
            if (Array.Find(stand.GetAllBelow<CompositorSnapperHolder>(), IsItsSlot) is not { } slot)
            {
                SceneObjectHelper.SafeDestroyObject(ghost.Node);
                return;
            }

            var leaving = slot.GetAnySnappedSnapper();
            slot.FastSnap(ghost);
            if (leaving != null)
            {
                CompositorSnapperHolder.ExchangeParts(leaving, ghost);
            }

            ghost.Run<CompositorObjectBehaviourModel>(model => model.SetCompositor(compositor));

            bool IsItsSlot(CompositorSnapperHolder candidate) =>
                candidate.CanSnap(ghost)
                && ghost.CanBeSnapped(candidate)
                && (old == null || candidate.GetAnySnappedSnapper() is not { } held || held.Node == old.Node);
        }

        /// <summary>Whether the kit's parts on the stand are all ghosts.</summary>
        public bool HasOnlyGhosts<TPart>()
            where TPart : CompositorObjectTypeBase => stand.PartsOn<TPart>().TrueForAll(part => part.IsTemplatePart());

        public void DropGhosts<TPart>()
            where TPart : CompositorObjectTypeBase =>
            stand
                .PartsOn<TPart>()
                .FindAll(part => part.IsTemplatePart())
                .ForEach(ghost => CompositorObjectBehaviourModel.DropAll(ghost.Node));

        private List<TPart> PartsOn<TPart>()
            where TPart : CompositorObjectTypeBase =>
            [.. stand.m_SnapTransforms.SelectMany(spot => spot.GetAllBelow<TPart>())];
    }

    private static Snapper Create(Template source) =>
        ObjectInstanceCreator.StaticCreateObject(source, Vec3.Zero, Quat.Identity, 1).Get<Snapper>()!;
}
