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

/// <summary>A row of swatches, with a ring round the chosen one.</summary>
public class CompositorColorRootBase : AdvancedBehaviour_Old
{
    public ColorCompositor m_Compositor = null!;
    public int m_Index;

    public virtual void SetColorIndex(int index)
    {
        m_Index = index;
        var chosen = GetAllBelow<CompositorColor>().LastOrDefault(swatch => swatch.GetIndex() == index);
        RunChilds<CompositorColorMarker>(marker => marker.SetPosition(chosen?.GetPosition() ?? Vec3.Zero));
    }

    public void SetColorIndexFromActionDown(int index)
    {
        SetColorIndex(index);
        m_Compositor.SetColorIndex(index);
    }
}

/// <summary>A picture in the selector that wears the colour of its type of part.</summary>
public class CompositorMaterialColor : AdvancedBehaviour_Old
{
    public Drawable? m_Renderer;

    public virtual int GetGetObjectType() => 0;

    public virtual void SetColor(Rgba color) => m_Renderer.OrNull()?.OwnMaterial.Colour = color;
}

/// <summary>One colour swatch of a station.</summary>
public class CompositorColor : InteractableObject
{
    public CompositorObjectColorContainerType m_Type;
    public int m_Index;
    public CompositorColorRootBase m_Root = null!;

    public override void OnFirstFrame() => Show(DragonHouseManager.Instance.GetColor(m_Type, m_Index));

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlayStationClick();
        m_Root.SetColorIndexFromActionDown(m_Index);
    }

    public int GetIndex() => m_Index;

    public Vec3 GetPosition() => Node.Position;

    protected void Show(Rgba colour) => RunChilds<SpriteView>(sprite => sprite.Tint = colour);
}

/// <summary>The ring that sits on the chosen swatch.</summary>
public class CompositorColorMarker : AdvancedBehaviour_Old
{
    public Node m_Transform = null!;

    public void SetPosition(Vec3 position) => m_Transform.Position = position;
}
