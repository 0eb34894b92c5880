namespace Marrowvale.Content.Building;

/// <summary>A pile whose toys come out side by side, or a second tap would seem to give nothing.</summary>
internal class Pile : ObjectsListInstanceCreator
{
    private int _given;

    /// <summary>How far to the right of the pile's middle each comes out, in turn.</summary>
    protected virtual float[] Places => [0, 0.5f, -0.5f, 0.25f, -0.25f];

    public override Node CreateObject(Template source)
    {
        var toy = base.CreateObject(source);
        toy.Position += Vec3.Right * Places[_given++ % Places.Length];
        return toy;
    }
}
