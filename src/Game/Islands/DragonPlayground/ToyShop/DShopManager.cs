/*
 * Runs a shop whose glass front opens for a diamond, along with its bell and its lights.
 * DShopPayBox takes the diamond and calls OpenShop; opening, closing, toggling and loading all end
 * in Slide, which sets the flag, the glass and the touchable bodies together. A load first stores
 * the flag in ApplyState and then applies it in PostLoad. The bell and the lights work on their
 * own and do not depend on whether the shop is open.
 */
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
        // Loading a shop that was saved open comes through here too, so the hint is finalized then
        // as well.
        HintsManager.Instance.OrNull()?.FinalizeKey(HintKey);
    }

    public void CloseShop(bool fast) => Slide(open: false, fast);

    public void ToggleShop() => Set(!m_ShopOpen, fast: false);

    /// <summary>
    /// Applies the stored flag again without sound, to bring glass and bodies in line with it after
    /// a load.
    /// </summary>
    public void SetShopState() => Set(m_ShopOpen, fast: true);

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_ShopOpen };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            // Only the flag changes here; the glass and the shelves follow when PostLoad runs.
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
        // A fast change is a jump to a state, not a movement to be seen, so it makes no sound.
        if (!fast)
        {
            Node.PlaySound(RovidavSounds.GlassDoors, SoundDelay);
        }

        // The shelves' bodies and the glass's own body take turns: open enables the shelves and
        // releases the glass, closed does the reverse. Changing one without the other would let
        // the glass block open shelves, or leave closed ones in reach.
        this.EnableBodiesBelow(m_SnapperHoldersRoot, open);
        m_GlassClick.OrNull()?.EnableBy(!open, this.HashKey());
    }
}

/// <summary>The shop's bell, which brings the colour dragons.</summary>
public class DShopBell : ColorDragonCallCenterRadius
{
    public const string RingClip = "DShop_BellRing";

    public ClipPlayer m_Animation = null!;
    public SoundType m_SoundType;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        m_Pressed = true;
        // Without the stop, a second touch could find the clip still playing instead of ringing
        // anew.
        m_Animation.Stop();
        m_Animation.Play(RingClip);
        Node.PlaySound(m_SoundType);
        Signal();
    }
}

/// <summary>Lights that each touch moves on by one, and after the last puts out.</summary>
public class DShopLights : InteractableObject
{
    private const int AllOff = -1;

    public Node[] m_Lights = [];
    public bool m_LightsOn;
    public int m_LightIndex = AllOff;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // After the last light comes AllOff and then the first again, so two lights take three
        // touches for a full round. With no lights it stays at AllOff.
        m_LightIndex = m_LightIndex + 1 < m_Lights.Length ? m_LightIndex + 1 : AllOff;
        ShowLight();
        Node.PlaySound(RovidavSounds.LightMchine);
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_LightIndex };

    /// <summary>
    /// Data of another type keeps the present index. Nothing is shown yet, since PostLoad does
    /// that.
    /// </summary>
    public override void ApplyState(StateMicroSaveData data) =>
        m_LightIndex = (data as IntMicroSaveData)?.ValueI ?? m_LightIndex;

    public override void PostLoad() => ShowLight();

    private void ShowLight()
    {
        foreach (var (index, light) in m_Lights.Index())
        {
            // The whole row is set each time, so the light that was on before goes out without
            // being remembered.
            light.SetActive(index == m_LightIndex);
        }
    }
}

/// <summary>The shop's slot: it swallows a diamond and opens the glass.</summary>
public class DShopPayBox : SnapperHolderDestroy
{
    public DShopManager m_ShopManager = null!;

    /// <summary>
    /// Refuses diamonds while the shop is open, so none is swallowed for glass that is already out
    /// of the way.
    /// </summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        !m_ShopManager.IsOpen() && snapper.Node.Has<Diamond>();

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        // Opens with the slide and its sound, as this happens in play and not during a load.
        m_ShopManager.OpenShop(fast: false);
    }
}
