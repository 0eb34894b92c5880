namespace Marrowvale.Game.Characters;

/// <summary>A dragger for a creature that has no parameter asset to tell its width.</summary>
public class NoParametersObjectDragger : ObjectDragger
{
    public float m_Width;

    public override float GetSelectionWidth() => m_Width;
}
