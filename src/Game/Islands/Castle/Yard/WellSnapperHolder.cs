namespace Marrowvale.Game.Islands.Castle;

/// <summary>The hook at the end of the well's rope.</summary>
public class WellSnapperHolder : SnapperHolder;
