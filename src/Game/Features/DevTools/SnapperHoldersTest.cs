/*
 * Goes through the holders of the open scene and the templates, and warns of missing parameters,
 * an empty spot list and each null spot.
 */
namespace Marrowvale.Game.Features;

/// <summary>Finds holders without parameters or spots.</summary>
public class SnapperHoldersTest : ObjectTestBase
{
    public override void Do()
    {
        foreach (var holder in GetAllComponents<SnapperHolder>())
        {
            WarnIf(holder.m_ParameterObject is null, "Snapper holder dont have parameters name = " + holder.Name);
            WarnIf(
                holder.m_SnapTransforms.Count == 0,
                "Snapper holder dont have snap transforms name = " + holder.Name
            );
            // An empty list passes here in silence, so the count is checked on its own above.
            holder.m_SnapTransforms.ForEach(spot =>
                WarnIf(spot == null, "Snapper holder entity is null name = " + holder.Name)
            );
        }
    }
}
