namespace Marrowvale.Game.Props;

/// <summary>Says what kind of part of a construction kit an object is.</summary>
public class CompositorObjectTypeBase : AdvancedBehaviour_Old
{
    public virtual int GetObjectTypeInt() => 0;

    /// <summary>Whether it is a ghost that marks an empty slot.</summary>
    public new virtual bool IsTemplatePart() => false;
}
