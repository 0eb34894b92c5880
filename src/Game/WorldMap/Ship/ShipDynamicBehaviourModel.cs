namespace Marrowvale.Game.WorldMap;

/// <summary>The ship's states: pulled, sailing in, sailing out, or none at all while it lies at its mooring.</summary>
public class ShipDynamicBehaviourModel : StandardStaticBehaviourModel
{
    public const string SailIn = "SailIn";
    public const string SailOut = "SailOut";

    /// <summary>Whether the open sea is to the right.</summary>
    public bool m_RightDirection;

    /// <summary>How far the ship must go to be out of sight.</summary>
    public float m_OutDistance;

    private float m_Inertion;
    private Vec3 m_InitialLocalPosition;

    public ShipDynamicBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(ShipDragPlacementModel));
        Add(SailOut, typeof(ShipSailOutPlacementModel));
        Add(SailIn, typeof(ShipSailInPlacementModel));
    }

    public float Seaward => m_RightDirection ? 1 : -1;

    public Vec3 OutPosition => m_InitialLocalPosition + Vec3.Right * (Seaward * m_OutDistance);

    public override void Init()
    {
        base.Init();
        m_InitialLocalPosition = Node.LocalPosition;
    }

    /// <summary>The mooring.</summary>
    public Vec3 GetInitialLocalPosition() => m_InitialLocalPosition;

    /// <summary>The last step, with which the next state sets off.</summary>
    public float GetInertion() => m_Inertion;

    public void SetInertion(float i) => m_Inertion = i;

    public bool IsRightDirection() => m_RightDirection;

    public float GetOutDistance() => m_OutDistance;

    /// <summary>Switches state, whoever holds the ship.</summary>
    public void Order(string state, PlacementModelBaseParams? parameters = null)
    {
        UnLockForced();
        CreatePlacementModel(state, "", parameters);
    }
}
