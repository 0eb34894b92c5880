namespace Marrowvale.Game.Kits;

/// <summary>The shipyard's board, which lights a number for each ship built and shows when there is no room for more.</summary>
public class ShipLimitBoard : AdvancedBehaviour_Old
{
    /// <summary>With more ships than this, the station stays shut.</summary>
    public const int MostShips = 6;

    private const float Delay = 0.3f;

    public static ShipLimitBoard? m_Instance;

    public Node[] m_ActiveNumbers = [];
    public Node[] m_NonActiveNumbers = [];
    public OptiTwoStateAnimation m_Animation = null!;

    private int m_LastActiveCount;

    public override void OnCreate() => m_Instance = this;

    /// <summary>The count may have changed while its floor was switched off.</summary>
    public override void OnActivate() => Show(m_LastActiveCount);

    public override void OnTearDown() => m_Instance = null;

    public static int GetCurrentShipCount() => RegisterManager.Find<ShipRegistrator>()?.GetShipCount() ?? 0;

    public void RecalculateNumbers()
    {
        var count = GetCurrentShipCount();
        if (count > m_LastActiveCount)
        {
            Node.PlaySound(CastleSounds.MagicDust, Delay);
        }
        if (Node.IsActive)
        {
            StartRoutine(DelayedMethod(() => Show(count), Delay));
        }
        m_LastActiveCount = count;
        m_Animation.Play(count > MostShips, fast: false);
    }

    private void Show(int count)
    {
        for (var i = 0; i < m_ActiveNumbers.Length; i++)
        {
            m_ActiveNumbers[i].SetActive(i < count);
            m_NonActiveNumbers[i].SetActive(i >= count);
        }
    }
}
