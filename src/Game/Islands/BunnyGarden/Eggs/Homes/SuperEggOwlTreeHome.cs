namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hollow in the owl's tree, which eggs climb down from but only the child can put them in.</summary>
public class SuperEggOwlTreeHome : SuperEggsHome
{
    public SnapperHolder m_Holder = null!;

    public override bool IsHomeEmpty() => false;

    public override SuperEgg? GetEgg() => base.GetEgg() ?? m_Holder.GetAnySnappedSnapper()?.Get<SuperEgg>();
}
