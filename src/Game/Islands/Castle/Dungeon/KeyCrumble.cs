/*
 * Counts the knocks on a rock and shows the look that fits, and lets a locked door hint at what it
 * lacks. Knocks, resets and loaded saves go through SetCrumbleState, which keeps m_Clicks and the
 * visible look together; only a knock passes silent as false and so can create the key. DoorHint
 * works apart from the rock and only reads its holders.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A rock that cracks a little more at each knock, and at the third gives up the key.</summary>
public class KeyCrumble : ObjectInstanceCreator
{
    private const int KnocksToOpen = 3;
    private const float ShardsZ = -8;
    private const float ShardsSeconds = 2;
    private const float CheerDelay = 0.5f;

    /// <summary>
    /// The index is the number of knocks: 0 shows KeyPeek1, 2 shows KeyPeek3 and 3 shows
    /// KeyRevealed. The list therefore needs one entry more than KnocksToOpen.
    /// </summary>
    private static readonly string[] Looks = ["KeyPeek1", "KeyPeek2", "KeyPeek3", "KeyRevealed"];

    /// <summary>The last of several is never picked.</summary>
    public SoundType[] m_KnockSounds = [];
    public SnapperHolder m_SnapperHolder = null!;
    public int m_Clicks;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        if (m_Clicks >= KnocksToOpen)
        {
            return;
        }

        ParticleManager.CreateEffect(ParticleType.RockShards, mousePosition.WithZ(ShardsZ), ShardsSeconds);
        Node.PlaySound(m_KnockSounds[Rng.Range(0, m_KnockSounds.Length - 1)]);
        SetCrumbleState(m_Clicks + 1, silent: false);
    }

    public override void ResetState()
    {
        base.ResetState();
        SetCrumbleState(0, silent: true);
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_Clicks };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            SetCrumbleState(saved.ValueI, silent: true);
        }
    }

    public void SetCrumbleState(int clicks, bool silent)
    {
        m_Clicks = clicks;
        foreach (var (knocks, look) in Looks.Index())
        {
            // Min maps a count above three to the last look, which would otherwise leave the rock
            // with no look at all.
            Node[look].SetActive(knocks == Math.Min(clicks, KnocksToOpen));
        }

        // A loaded count of 3 shows the open rock without making a key, and a holder that is
        // already filled prevents one too.
        if (clicks == KnocksToOpen && !silent && m_SnapperHolder.GetAnySnappedSnapper() == null)
        {
            RevealKey();
        }
    }

    private void RevealKey()
    {
        var key = CreateObject();
        key.SetParent(m_SnapperHolder.GetSnapTransform(0));
        SceneObjectHelper.Identity(key);
        StaticRunChilds<PhysicsBody>(key, body => body.Refresh());
        RunChildsObjectScope<AchievementMarker>(marker =>
            marker.StartAchievement(AchievementType.SimpleAchievement, CheerDelay)
        );
    }
}

/// <summary>A locked door that rattles at a touch and shows what it needs.</summary>
public class DoorHint : InteractableObject
{
    public StaticHint m_Hint = null!;

    /// <summary>The locks that open this door.</summary>
    public List<SnapperHolder> m_SnapperHolders = [];
    public SoundType[] m_Sounds = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // One filled lock is enough to silence the hint; with an empty list the door hints at
        // every touch.
        if (m_SnapperHolders.Exists(holder => holder.GetAnySnappedSnapper() != null))
        {
            return;
        }

        m_Hint.StartHint();
        if (m_Sounds.Length > 0)
        {
            // The remainder brings the draw into range: 7 with three sounds picks index 1. The
            // length check above prevents a division by zero.
            Node.PlaySound(m_Sounds[Rng.Range(0, 1000) % m_Sounds.Length]);
        }
    }
}
