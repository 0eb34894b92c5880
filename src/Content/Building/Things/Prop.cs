namespace Marrowvale.Content.Building;

/// <summary>Something fixed, whose state is saved with the island. Get one from <see cref="Floor.Prop(string)"/>.</summary>
internal class Prop : Thing
{
    /// <summary>A prop from a drawing of its own.</summary>
    /// <param name="art">What it looks like.</param>
    /// <param name="parent">It stands at this node's origin.</param>
    /// <param name="id">"Name%digits", unique on the island.</param>
    public Prop(ArtPart art, Node parent, string id)
        : base(new Node(id, parent), art, Depths.SceneryStep) => Add<StaticObject>();

    /// <summary>A prop that is drawn into its floor.</summary>
    public Prop(Piece whole, ArtPart part, string id)
        : base(whole, part)
    {
        Root.Name = id;
        Add<StaticObject>();
    }

    /// <summary>A finger on it still scrolls the floor. Most large props do so without being asked.</summary>
    public Prop LetsScroll() => this.With(it => it.Add<StandardStaticByPassBehaviourModel>());
}
