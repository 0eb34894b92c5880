namespace Marrowvale.Workbench.Shots;

/// <summary>Something to take a picture of, and how to set it up in a fresh world.</summary>
internal sealed record Target(string Name, Func<Staging> Open)
{
    /// <summary>"screen:NAME": the whole screen, after a set-up that may step and touch the world.</summary>
    public static Target Screen(string name, Action<TestWorld> setUp) =>
        new(
            $"screen:{name}",
            () =>
            {
                var world = NewWorld();
                setUp(world);
                return new Staging(world);
            }
        );

    /// <summary>"screen:NAME": the whole screen of a playtest, after it has been played to there.</summary>
    public static Target Played<T>(string name, Func<T> start, Action<T> playOn)
        where T : TestWorld =>
        new(
            $"screen:{name}",
            () =>
            {
                var play = start();
                playOn(play);
                return new Staging(play);
            }
        );

    /// <summary>A learning screen in English, and as "NAME-es" in Spanish. The start is given the language's set-up.</summary>
    public static IEnumerable<Target> InBothLanguages(
        string name,
        Func<Action<LearningPlaytest>, LearningPlaytest> start,
        Action<LearningPlaytest> playOn
    ) =>
        [
            Played(name, () => start(_ => { }), playOn),
            Played(name + "-es", () => start(_ => Device.Locale = "es-ES"), playOn),
        ];

    /// <summary>One thing by itself, framed to fit. No frame is run, so it needs none of the game's managers.</summary>
    public static Target Thing(string name, Func<Node> build) =>
        new(
            name,
            () =>
            {
                var world = NewWorld();
                var subject = default(Node);
                foreach (var error in world.ExpectExceptions(() => subject = build()))
                {
                    Console.Error.WriteLine($"{name}: {error.Message}");
                }
                return Staging.Framed(world, subject!);
            }
        );

    public static TestWorld NewWorld()
    {
        var world = new TestWorld();
        GameContent.Install();
        return world;
    }
}
