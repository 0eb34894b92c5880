/*
 * Outlines colliders in a colour chosen by the layer of their node. On the Ground layer, a
 * GroundSubLayer component decides between blue and green. Colliders on layers without a case get
 * no colour and are skipped.
 */
namespace Marrowvale.Workbench.Shots.Options;

/// <summary>"--ground": ground in green, soft ground in blue, offshore in red, and reserves in yellow.</summary>
internal sealed class GroundOption : IShotOption
{
    public Option Option { get; } = new Option<bool>("--ground") { Description = "Show where things land." };

    public void Decorate(Staging staging, Node marks, ParseResult line)
    {
        // The loop walks a copy, so it is not disturbed if the set of colliders changes while
        // marks are added.
        foreach (var collider in ColliderQuery.All.ToArray())
        {
            var colour = collider.Node.Layer switch
            {
                GroundLayers.Ground => collider.Node.Has<GroundSubLayer>() ? "#1050ff" : "#00a020",
                GroundLayers.Offshore => "#ff1030",
                GroundLayers.Reserve => "#e0b000",
                _ => null,
            };
            if (colour is not null)
            {
                Marks.Loop(staging, marks, collider.Outline.ToArray(), Rgba.Hex(colour));
            }
        }
    }
}
