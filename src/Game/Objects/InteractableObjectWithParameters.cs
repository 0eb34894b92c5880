namespace Marrowvale.Game.Objects;

/// <summary>An interactable part that takes its settings from a shared parameter asset.</summary>
public class InteractableObjectWithParameters : InteractableObject
{
    public DataObject? m_ParameterObject;

    public void SetParameters(DataObject? prm) => m_ParameterObject = prm;

    public T? GetConvertedParameters<T>()
        where T : DataObject => m_ParameterObject as T;
}
