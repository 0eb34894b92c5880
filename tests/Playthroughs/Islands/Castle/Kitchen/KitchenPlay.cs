namespace Marrowvale.Playthroughs.Islands.Castle.Kitchen;

/// <summary>Steps that the playthroughs of the castle's kitchen wing share.</summary>
internal static class KitchenPlay
{
    /// <summary>Where the wing begins in the world.</summary>
    private const float Left = 35;

    public static Playtest Start() => Playtest.OnIsland(Worlds.Oakhollow, floor: 1);

    /// <summary>A point of the ground, so many units into the wing.</summary>
    public static Vec2 Ground(float x) => new(Left + x, 7.6f);

    extension(Playtest play)
    {
        public T The<T>(string thing)
            where T : class => play.Find(thing).Get<T>()!;

        /// <summary>A new toy that lies on the ground.</summary>
        public Node Fetch(Func<Toy> toy, float x)
        {
            play.ScrollTo(Ground(x));
            return play.Put(toy, Ground(x));
        }

        public List<string> Inside(string holder) =>
            [
                .. play.The<SnapperHolder>(holder)
                    .GetSnappedSnappers()
                    .OfType<Snapper>()
                    .Select(thing => RegistratorNamesAndIds.TruncateId(thing.Name)),
            ];
    }
}
