namespace Marrowvale.Game.Features;

/// <summary>Walks all mounts. It has no rules, and fails only if a template cannot be built.</summary>
public class MountsTest : ObjectTestBase
{
    public override void Do() => GetAllComponents<Mount>();
}
