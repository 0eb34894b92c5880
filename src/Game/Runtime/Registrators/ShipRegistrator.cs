/*
 * Keeps built ships by key and has the limit board recount after every attempt, even one that
 * changed nothing.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Game.Runtime;

/// <summary>The ships that the child has built.</summary>
public class ShipRegistrator : RegisterManagerModuleBase<Node>
{
    /// <summary>
    /// The base call runs first, so the recount sees the new table.
    /// </summary>
    public override bool Register(string key, Node o) => Recounted(base.Register(key, o));

    public override bool Unregister(string key) => Recounted(base.Unregister(key));

    public int GetShipCount() => m_ObjectsDic.Count;

    private static bool Recounted(bool changed)
    {
        ShipLimitBoard.m_Instance?.RecalculateNumbers();
        return changed;
    }
}
