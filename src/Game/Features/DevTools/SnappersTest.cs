/*
 * Warns of each snapper, in the open scene or in a template, whose m_ParameterObject is null.
 */
namespace Marrowvale.Game.Features;

/// <summary>Finds snappers without parameters.</summary>
public class SnappersTest : ObjectTestBase
{
    public override void Do() =>
        GetAllComponents<Snapper>()
            .ForEach(snapper =>
                WarnIf(snapper.m_ParameterObject is null, "Snapper don have parameters name = " + snapper.Name)
            );
}
