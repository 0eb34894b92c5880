namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Sends away the flies that buzz about a thing.</summary>
public class MaceFlySelctificator : SelificatorBase
{
    public Node m_Flies = null!;

    public override void SetGui() => m_Flies.SetActive(false);

    public override void SetGame() => m_Flies.SetActive(true);
}
