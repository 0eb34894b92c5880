namespace Marrowvale.Game.Foundation;

/// <summary>A rule between atoms, which the system satisfies a little better in each of several passes.</summary>
public class VerletConstrain : VerletObject
{
    /// <summary>An error that is not worth correcting.</summary>
    protected const float Slack = 0.001f;

    /// <summary>The atoms have been put in their rest pose.</summary>
    public virtual void PostLoad() { }

    /// <param name="scale">How much larger than at rest the object is just now.</param>
    public virtual void FixedProcess(float scale) { }
}
