/*
 * Wears a rock down by one counter, m_Clicks: below 4 a blow takes a stone, from 4 to 15 blows
 * work towards diamonds, and at 16 the rock is spent. Blows arrive from the pick through
 * MineHitTarget and Hit, while a finger only makes the rock shudder. BreakOffStone stores the
 * counter and shows the stones that are left, and BreakOffCrystal derives the crystals and the
 * bodies from it. Only the counter is saved.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A crystal rock: a pick knocks four stones off it, and then twelve small diamonds.</summary>
public class RocksSplitting : InteractableObject
{
    private const int Stones = 4;
    /// <summary>
    /// Four stones and twelve diamonds.
    /// </summary>
    private const int Spent = 16;
    /// <summary>
    /// The four stones and the first crystal's three diamonds.
    /// </summary>
    private const int FirstCrystalGone = 7;
    private const int DiamondsPerCrystal = 3;
    private const float EffectSeconds = 2;

    private static readonly string[] Rings =
    [
        CastleSounds.Floor1.Kirtiklis1,
        CastleSounds.Floor1.Kirtiklis2,
        CastleSounds.Floor1.Kirtiklis3,
    ];

    /// <summary>A rush is its answer to a finger.</summary>
    public ParticleType m_RushParticles;
    public SoundType m_RushRockAudio;
    public SoundType m_RushCrystalAudio;
    public ClipPlayer m_RockRushAnimation = null!;
    public ClipPlayer m_CrystalRushAnimation = null!;
    public Node m_RushEffectPositionTransform = null!;
    public ParticleType m_SplitParticle;
    public Diamond.DiamondColors m_CrystalColor;
    public Node[] m_Rocks = [];
    public Node[] m_Crystals = [];
    public CrystalsIC m_Creator = null!;
    public PhysicsBody m_FallPlace = null!;
    public PhysicsBody m_ClickZone = null!;
    public PhysicsBody m_DynamicZone = null!;
    public StaticHint? m_Hint;

    /// <summary>The stones and diamonds that it has lost.</summary>
    private int m_Clicks;

    /// <summary>The blows that it takes before the next diamond.</summary>
    private int m_BreakTime;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_Clicks < Stones)
        {
            Rush(m_RockRushAnimation, m_RushRockAudio);
        }
        else if (m_Clicks < Spent)
        {
            Rush(m_CrystalRushAnimation, m_RushCrystalAudio);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        // BreakOffStone sets m_Clicks, which BreakOffCrystal reads, so this order matters here and
        // in ApplyState.
        BreakOffStone(0);
        BreakOffCrystal();
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_Clicks };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            BreakOffStone(saved.ValueI);
            BreakOffCrystal();
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        // The blows left before the next diamond are not saved, so a loaded rock draws a new
        // number.
        DrawBreakTime();
    }

    public void Hit(Vec3 position)
    {
        if (m_Clicks < Stones)
        {
            m_Hint?.Forget();
            // The crystals need no redraw here, since the counter reaches 4 at most and the first
            // crystal goes at 7.
            BreakOffStone(m_Clicks + 1);
            ParticleManager.CreateEffect(ParticleType.RockShards, position + Vec3.Back, EffectSeconds);
        }
        else if (m_Clicks < Spent)
        {
            HitCrystal();
        }

        Node.PlaySound(Rng.Pick(Rings));
    }

    private void HitCrystal()
    {
        ParticleManager.CreateEffect(m_SplitParticle, Node.Position + Vec3.Back, EffectSeconds);
        // A drawn value of 3 means three blows that only count down, and a fourth that frees the
        // diamond.
        if (m_BreakTime >= 1)
        {
            m_BreakTime--;
            return;
        }

        // The counter goes up first, because BreakOffCrystal works out from it which crystals are
        // gone.
        m_Clicks++;
        DropDiamond();
        BreakOffCrystal();
        DrawBreakTime();
        m_Hint?.Forget();
    }

    private void DropDiamond()
    {
        var diamond = m_Creator.CreateObject().Get<Diamond>()!;
        // The remainder plus one gives a number from 1 to Diamond.Size_Count.
        diamond.CreateDiamond(Rng.Range(0, 100_000) % Diamond.Size_Count + 1, m_CrystalColor);
        diamond.ChangeSize(Diamond.DiamondSize.Small);
        var arc = new ObjectDropPlacementModelParams(m_FallPlace.GetRandomPoint(), Rng.Range(0, 0.4f) + 0.5f);
        diamond.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.Drop, "", arc));
    }

    private void Rush(ClipPlayer shudder, SoundType sound)
    {
        // Stopping first makes a repeated touch start the shudder again from its beginning.
        shudder.Stop();
        shudder.Play();
        Node.PlaySound(sound);
        ParticleManager.CreateEffect(m_RushParticles, m_RushEffectPositionTransform.Position, EffectSeconds);
    }

    private void DrawBreakTime() => m_BreakTime = Rng.Range(2, 5);

    private void BreakOffStone(int n)
    {
        m_Clicks = n;
        foreach (var (i, stone) in m_Rocks.Index())
        {
            // With n at 2, stones 0 and 1 are hidden. A restored count above 4 hides all four.
            stone.SetActive(i >= n);
        }
    }

    private void BreakOffCrystal()
    {
        // After the last diamond both bodies are switched off under this rock's own key.
        m_ClickZone.EnableBy(m_Clicks < Spent, this.HashKey());
        m_DynamicZone.EnableBy(m_Clicks < Spent, this.HashKey());
        // Counts 7 to 9 give 0, 10 to 12 give 1, and 16 gives 3, the last crystal. Smaller counts
        // need their own case, because integer division would turn (6 - 7) / 3 into 0 and hide a
        // crystal too early.
        var lastGone = m_Clicks < FirstCrystalGone ? -1 : (m_Clicks - FirstCrystalGone) / DiamondsPerCrystal;
        for (var i = 0; i < m_Rocks.Length; i++)
        {
            // The loop runs over the rocks, so there must be at least as many crystals as rocks.
            m_Crystals[i].SetActive(lastGone < i);
        }
    }
}

/// <summary>Makes the diamonds that break off a rock; a finger gets none out of it.</summary>
public class CrystalsIC : ObjectInstanceCreator
{
    public override void ActionDown(Vec3 mousePosition, int index) { }
}

/// <summary>Passes a pick's blows on to a crystal rock.</summary>
public class MineHitTarget : UniversalToolHitTarget
{
    public RocksSplitting m_Rock = null!;

    public override void Hit(Vec3 position) => m_Rock.Hit(position);
}

/// <summary>The pick, which hammers at crystal rocks.</summary>
public class MineTool : UniversalHitTool<MineHitTarget>;
