namespace Marrowvale.Content.Building;

/// <summary>The words for things that new toys come out of.</summary>
internal static class CreatorWords
{
    extension<T>(T thing)
        where T : Thing
    {
        /// <summary>A pile: each touch pulls the next of the toys out of it.</summary>
        public T Gives(params Func<Toy>[] toys) =>
            thing
                .Touchable()
                .With(it =>
                    it.Add(() => new ObjectsListInstanceCreator { m_PossibleObjectsToCreate = TemplatesOf(toys) })
                );

        /// <summary>One of the toys grows, and grows again when taken, at each marker whose name starts alike.</summary>
        public T Grows(string at, params Func<Toy>[] toys) =>
            thing.With(it =>
                Array.ForEach(Spots.MakeRoom(it, it.All(at), Spots.Room), twig => twig.Bears(TemplatesOf(toys)))
            );

        /// <summary>A touch shakes down one of the things that grow on it.</summary>
        public T DropsOnTouch() =>
            thing
                .Touchable()
                .With(it =>
                    it.Add(() =>
                        new ExchangeObjectDropOnActionDown
                        {
                            m_Objects = it.Root.GetAllBelow<ExchangeObjectInstanceCreator>(includeInactive: true),
                        }
                    )
                );
    }

    private static List<Template> TemplatesOf(Func<Toy>[] toys) => [.. toys.Select(Toys.Template)];

    /// <summary>The templates grow at one marker, in turn.</summary>
    public static void Bears(this Node twig, List<Template> templates) =>
        twig.Bears<ExchangeObjectInstanceCreator>(templates);

    /// <summary>The templates grow at one marker, in turn, by a creator of any class.</summary>
    public static void Bears<TCreator>(this Node twig, List<Template> templates)
        where TCreator : ExchangeObjectInstanceCreator, new()
    {
        var grow = new MotionClip("Grow", 0.7f).Scale("Slot", 0.02, (0.65, 1.15), 1).Turn("Slot", -25, 12, -5, 0);
        var slot = new Node("Slot", twig) { LocalPosition = Vec3.Back * Depths.SceneryStep };
        var sparkles = new Node("Sparkles", twig) { LocalPosition = new(0, -0.3f, -Spots.Room) };
        sparkles.Sparkles();
        sparkles.SetActive(false);
        var growth = twig.Add(() => new OptiTwoStateAnimation { m_Animation = twig.CanPlay(grow) });
        twig.Add(() =>
            new TCreator
            {
                m_PossibleObjectsToCreate = templates,
                m_ExchangeTransform = slot,
                m_ParticlesTransform = sparkles,
                m_Animation = growth,
                m_ApearSound = [GardensSounds.Blob0, GardensSounds.Blob1],
                m_SoundDelay = 0.1f,
            }
        );
    }
}
