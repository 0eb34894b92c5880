namespace Marrowvale.Game.Props;

/// <summary>A station with paint: its swatches colour the type of part that is shown.</summary>
public class ColorCompositor : Compositor
{
    /// <summary>The pictures under these follow the colours.</summary>
    public Node[] m_MaterialColorTransforms = [];
    public int m_ActiveColorIndex = -1;

    /// <summary>What is being built; null while the station is closed.</summary>
    protected ColorComposition? Coloured => m_Composition.OrNull() as ColorComposition;

    public override bool StartCompositor(CompositorCompositionRoot root, Node cameraPoint)
    {
        if (!base.StartCompositor(root, cameraPoint))
        {
            return false;
        }

        RefreshColor();
        return true;
    }

    public override void SetActiveType(int type)
    {
        if (type != m_ActiveType)
        {
            base.SetActiveType(type);
            RefreshColor();
        }
    }

    public override void EjectObject(Node part) => Coloured?.Colorify(part);

    public virtual void RefreshColor()
    {
        if (Coloured is { } composition)
        {
            RunChilds<CompositorColorRootBase>(row => row.SetColorIndex(composition.GetColorIndex(m_ActiveType)));
        }
        RefreshColorsInCompositorSelector();
    }

    public virtual void RefreshColorsInCompositorSelector()
    {
        if (Coloured is not { } composition)
        {
            return;
        }

        foreach (var preview in m_MaterialColorTransforms.SelectMany(t => t.GetAllBelow<CompositorMaterialColor>()))
        {
            var index = composition.GetColorIndex(preview.GetGetObjectType());
            preview.SetColor(
                DragonHouseManager.Instance.GetColor(CompositorObjectColorContainerType.HouseColor, index)
            );
        }
    }

    /// <summary>A swatch was touched.</summary>
    public void SetColorIndex(int index)
    {
        if (Coloured is { } composition)
        {
            m_ActiveColorIndex = index;
            composition.SetColorIndex(m_ActiveType, index);
            RefreshColor();
        }
    }
}
