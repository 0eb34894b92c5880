namespace Marrowvale.Game.Runtime.Registrators;

/// <summary>The ships that the child has built.</summary>
public class ShipRegistrator : RegisterManagerModuleBase<Node>
{
    public int GetShipCount() => m_ObjectsDic.Count;
}
