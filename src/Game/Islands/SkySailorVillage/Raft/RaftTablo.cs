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
