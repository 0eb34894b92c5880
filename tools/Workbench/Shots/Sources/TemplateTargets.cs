namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>"template:PATH" for every template in the catalog; its name without the folders will do too.</summary>
internal sealed class TemplateTargets : ITargetSource
{
    private const string Prefix = "template:";

    public IEnumerable<Target> List() =>
        Catalog.Paths<Template>().Select(path => Target.Thing(Prefix + path, () => Spawn(path)));

    public IEnumerable<Target> Unlisted(string name) =>
        List().Where(target => name.Equals(Prefix + Catalog.NameOf(target.Name), StringComparison.OrdinalIgnoreCase));

    private static Node Spawn(string path)
    {
        // Kit parts ask for their colours as they are created.
        KitTables.AddManager(new Node("Tables"));
        return Catalog.Load<Template>(path)!.Spawn();
    }
}
