namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A shop whose shelves can be reached only while its glass front is open.</summary>
public class DShopManager : InteractableObject
{
    public const string HintKey = "DiamondShopHint";

    private const float SoundDelay = 0.5f;

    /// <summary>Forward is open. A stall in the open air has none.</summary>
    public OptiTwoStateAnimation? m_GlassAnim;
    public Node m_SnapperHoldersRoot = null!;
    public PhysicsBody? m_GlassClick;
    public bool m_ShopOpen;

    public bool IsOpen() => m_ShopOpen;

    public void OpenShop(bool fast)
    {
        Slide(open: true, fast);
        HintsManager.Instance.OrNull()?.FinalizeKey(HintKey);
    }

    public void CloseShop(bool fast) => Slide(open: false, fast);

    public void ToggleShop() => Set(!m_ShopOpen, fast: false);

    public void SetShopState() => Set(m_ShopOpen, fast: true);

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_ShopOpen };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            m_ShopOpen = saved.ValueB;
        }
    }

    public override void PostLoad() => SetShopState();

    private void Set(bool open, bool fast)
    {
        if (open)
        {
            OpenShop(fast);
        }
        else
        {
            CloseShop(fast);
        }
    }

    private void Slide(bool open, bool fast)
    {
        m_ShopOpen = open;
        m_GlassAnim.OrNull()?.Play(open, fast);
        if (!fast)
        {
            Node.PlaySound(RovidavSounds.GlassDoors, SoundDelay);
        }

        this.EnableBodiesBelow(m_SnapperHoldersRoot, open);
        m_GlassClick.OrNull()?.EnableBy(!open, this.HashKey());
    }
}
