namespace Marrowvale.Game.Kits;

/// <summary>The station at which a wind machine is put together from sticks and wheels.</summary>
public class WindCompositor : Compositor
{
    public const string GuiKey = "WindCompositor";

    public Node m_CompositionDestination = null!;
    public WindViewType m_InitialType;

    public override void Init()
    {
        m_GuiElementsName = GuiKey;
        base.Init();
    }

    public override bool StartCompositor(CompositorCompositionRoot root, Node cameraPoint)
    {
        if (!base.StartCompositor(root, cameraPoint))
        {
            return false;
        }

        root.StartCompositor(this, m_CompositionDestination);
        SelectAfresh((int)m_InitialType);
        return true;
    }

    public void PostCreateParts()
    {
        if (m_Composition != null)
        {
            SetRadiusFor(m_Composition.Node);
        }
    }
}

/// <summary>The wind kit has one type of part.</summary>
public enum WindViewType
{
    Stick = 0,
}

/// <summary>A piece of the wind machine that stays upright, like the cabin of a big wheel.</summary>
public class WindKeep : AdvancedBehaviour_Old
{
    public override void OnLateFrame() => Node.Rotation = Quat.Identity;
}

/// <summary>Marks a part of the wind machine.</summary>
public class WindObjectType : CompositorObjectTypeBase
{
    public WindViewType m_Type;

    public WindViewType GetObjectType() => m_Type;

    public override int GetObjectTypeInt() => (int)m_Type;
}

/// <summary>A piece of the wind machine that never stops turning.</summary>
public class WindRot : AdvancedBehaviour_Old
{
    /// <summary>In degrees a second.</summary>
    public float m_Speed;
    public Vec3 m_Rotation;

    public override void OnFrame()
    {
        m_Rotation.Z += Clock.Delta * m_Speed;
        Node.LocalAngles = m_Rotation;
    }
}

/// <summary>The wind station's tab.</summary>
public class WindViewButton : CompositorViewButton
{
    public WindViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
