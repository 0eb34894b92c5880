namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>"person:NAME": somebody with head, skin and clothes on, which a bare template has not got yet.</summary>
internal sealed class PeopleTargets : ITargetSource
{
    private static readonly Vec3 AboveTheIsland = new(0, 200);

    public IEnumerable<Target> List() =>
        Catalog
            .Paths<Template>($"Templates/{nameof(People)}")
            .Select(Catalog.NameOf)
            .Select(name => new Target($"person:{name}", () => Show(name)));

    private static Staging Show(string name)
    {
        var play = Playtest.OnPractice();
        var person = Toys.Template(name).Spawn(AboveTheIsland, Quat.Identity);
        play.Run(0.6f);
        person.Get<CharacterEyes>()?.SetAnimationState(CharacterEyesState.Opened);
        return Staging.Framed(play, person);
    }
}
