/*
 * Links the sorting of trash to the keeper's reward. RaftTrashCan.Snap checks the kind of a piece,
 * marks its lamp through RaftTablo.EnableLight and a second later tells RaftEmotions, which asks
 * IsFullFilled whether a diamond is due. The saved m_Data is the truth about the lamps, and the
 * nodes in m_Lights only display it. RaftDiamond closes the round, since DiamondEnd leads through
 * RaftEmotions back to Clear.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The raft's board, with a lamp for each kind of trash that has been sorted.</summary>
public class RaftTablo : InteractableObject
{
    private const float LightDelay = 1.7f;
    private const float SparkleSeconds = 2;
    private const float SparkleInFront = 0.2f;

    public Node[] m_Lights = [];

    private RaftTabloMicroSaveData m_Data = new();

    public override StateMicroSaveData? GetState() => m_Data;

    public override void ApplyState(StateMicroSaveData data)
    {
        // A save with another number of lamps is ignored, because ShowLights uses one index for
        // both arrays.
        if (data is RaftTabloMicroSaveData saved && saved.Lights?.Length == m_Lights.Length)
        {
            m_Data = saved;
        }
    }

    public override void PostLoad() => ShowLights();

    // A change of floor ends the wait of a lamp that was about to light.
    public override void OnActivate() => ShowLights();

    public void EnableLight(int index, bool on, bool silent)
    {
        // The data changes at once though the lamp lights 1.7 seconds later, so a save or a
        // full-board check in between already counts it.
        m_Data.Lights[index] = on;
        if (on && !silent)
        {
            StartRoutine(DelayedMethod(() => LightUp(index), LightDelay));
        }
        else
        {
            m_Lights[index].SetActive(on);
        }
    }

    public bool IsFullFilled() => Array.TrueForAll(m_Data.Lights, lit => lit);

    public void Clear()
    {
        // A lamp still waiting to light would otherwise come on after its entry had been cleared.
        StopAllRoutines();
        Array.Clear(m_Data.Lights);
        ShowLights();
    }

    private void ShowLights()
    {
        for (var i = 0; i < m_Lights.Length; i++)
        {
            EnableLight(i, m_Data.Lights[i], silent: true);
        }
    }

    private void LightUp(int index)
    {
        m_Lights[index].SetActive(true);
        SoundManager.Instance.CreateAudio(CastleSounds.MagicDust, 0, loop: false, Node, inGame: false);
        ParticleManager.CreateEffect(
            ParticleType.ClothesWear,
            m_Lights[index].Position + Vec3.Back * SparkleInFront,
            SparkleSeconds
        );
    }
}

/// <summary>Which of the raft's lamps are lit.</summary>
public class RaftTabloMicroSaveData : StateMicroSaveData
{
    /// <summary>
    /// A board without a fitting save starts with these five entries, so m_Lights must not be
    /// longer.
    /// </summary>
    public bool[] Lights = new bool[5];
}

/// <summary>Hands over the raft's diamond; the clip of the reveal calls it.</summary>
public class RaftDiamond : Component
{
    public Node m_DiamondRoot = null!;
    public Node m_DropPlace = null!;
    public RaftEmotions m_Emotions = null!;

    public void DiamondDrop()
    {
        foreach (var gem in m_DiamondRoot.GetAllBelow<BehaviourModelBase>())
        {
            gem.Force(
                PlacementStates.UnMountForced,
                new StandardForcedUnmountPlacementModelParams(m_DropPlace.Position)
            );
        }
    }

    public void DiamondEnd() => m_Emotions.DaemondEnd();

    public void Doors() => Node.PlaySound(CastleSounds.DrawerOpen);

    public void Magis() => Node.Parent!.PlaySound(RovidavSounds.Fanfaras);
}

/// <summary>A can for one kind of trash, which lights its lamp for the right kind and refuses any other.</summary>
public class RaftTrashCan : TrashCan
{
    public const string Hint = "TrashDynamic";
    private const float PraiseDelay = 1;

    public TrashType m_TrashType;
    public int m_Index;
    public RaftTablo m_Tablo = null!;
    public RaftEmotions m_Emotions = null!;

    public override void Snap(Snapper snapper)
    {
        // A thing without a DynamicObject gives null, which equals no kind, so it is refused as
        // well. Returning before base.Snap leaves the refused piece unsnapped.
        if (snapper.Get<DynamicObject>()?.m_TrashType != m_TrashType)
        {
            Node.PlaySound(VikingSounds.Error);
            m_Emotions.TrashAdded(false);
            return;
        }

        base.Snap(snapper);
        m_Tablo.EnableLight(m_Index, on: true, silent: false);
        HintsManager.Instance.OrNull()?.FinalizeKey(Hint);
        // The lamp's entry is set before this wait starts, so the throw that completes the board
        // finds it full when the keeper answers.
        StartRoutine(DelayedMethod(() => m_Emotions.TrashAdded(true), PraiseDelay));
    }
}
