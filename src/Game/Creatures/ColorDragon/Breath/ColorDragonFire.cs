namespace Marrowvale.Game.Creatures;

/// <summary>The kind of a dragon's fire, and the seconds of it that are left.</summary>
public class ColorDragonFireMicroSaveData : StateMicroSaveData
{
    public int Index;
    public float Time;
}

/// <summary>What a colour dragon breathes: its own fire, which never runs out, or a fuel from the oil station.</summary>
public class ColorDragonFire : InteractableObject
{
    public const int OwnFire = 0;

    private const int NoKind = -1;
    private const float LowFuel = 0.4f;
    private const float LeastFuelKept = 1;
    private const float SecondsToFrown = 1;
    private const float SecondsToRelight = 2;

    /// <summary>The parent of the current kind's effect.</summary>
    public Node m_FireFolder = null!;
    public int m_FireIndex = NoKind;
    public float m_FireTime;
    public float m_MaxFireTime = 30;

    [Transient]
    public bool m_FireEnabled;

    /// <summary>The child holds the head.</summary>
    [Transient]
    public bool m_Pushed;

    // In the kit, the head belongs to a part that has neither.
    private ColorDragonHint? Gauge => GetAbove<ObjectBase>(includeInactive: true)?.Get<ColorDragonHint>();

    private CharacterEmotions? Face => GetParentObject()?.Get<CharacterEmotions>();

    public override void Init()
    {
        base.Init();
        if (m_FireIndex == NoKind)
        {
            BackToOwnFire();
        }
    }

    public override void OnFrame()
    {
        m_FireFolder.LocalScale = new(1, 1, Node.Angles.Y > 90 ? -1 : 1);
        if (m_FireEnabled)
        {
            Burn();
        }
    }

    public override StateMicroSaveData? GetState() =>
        new ColorDragonFireMicroSaveData { Index = m_FireIndex, Time = m_FireTime };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is ColorDragonFireMicroSaveData { Time: >= LeastFuelKept } saved)
        {
            SetFireIndex(saved.Index, setNotAdd: true, saved.Time);
        }
        else
        {
            BackToOwnFire();
        }
    }

    /// <summary>Sets or adds seconds of a kind; whatever was left of another kind is lost.</summary>
    public void SetFireIndex(int index, bool setNotAdd, float amount)
    {
        if (index != m_FireIndex)
        {
            ChangeKind(index);
        }

        SetFireTime(setNotAdd ? amount : amount + m_FireTime);
    }

    public void SetFireTime(float t)
    {
        m_FireTime = m_FireIndex == OwnFire ? t : MathF.Min(t, m_MaxFireTime);
        Gauge?.SetProc(GetProc());
    }

    public void EnableFire(bool on)
    {
        if (on == m_FireEnabled)
        {
            return;
        }

        if (on)
        {
            StaticRunChilds<ColorDragonFireBase>(m_FireFolder, effect => effect.StartFire());
        }
        else
        {
            StopAllRoutines();
            StaticRunChilds<ColorDragonFireBase>(m_FireFolder, effect => effect.StopFire());
        }

        Face?.PlayExpression(on ? ExpressionType.Fire : ExpressionType.Default, loop: true);
        m_FireEnabled = on;
    }

    /// <summary>How full the tank is; the dragon's own fire needs none.</summary>
    public float GetProc() => m_FireIndex == OwnFire ? 0 : m_FireTime / m_MaxFireTime;

    public float GetFireTime() => m_FireTime;

    public int GetFireIndex() => m_FireIndex;

    public void SetPushed(bool pushed) => m_Pushed = pushed;

    private void BackToOwnFire() => SetFireIndex(OwnFire, setNotAdd: true, float.MaxValue);

    private void ChangeKind(int index)
    {
        var source = DragonHouseManager.Instance.GetDragonFireSource(index);
        m_FireIndex = index;
        SetFireTime(0);
        Array.ForEach(m_FireFolder.ChildrenSnapshot(), old => old.Destroy());
        SceneObjectHelper.Identity(source!.Spawn(m_FireFolder));

        // There and back, so that the new effect burns if the old one did.
        var burning = m_FireEnabled;
        m_FireEnabled = !burning;
        EnableFire(burning);
    }

    private void Burn()
    {
        m_FireTime -= Clock.Delta;
        if (m_FireTime <= 0)
        {
            RunDry();
        }

        SetFireTime(m_FireTime);
        if (m_FireIndex == OwnFire || GetProc() < LowFuel)
        {
            Gauge?.StartHint();
        }
    }

    private void RunDry()
    {
        EnableFire(false);
        BackToOwnFire();

        // After the change of kind, whose own expression would cancel the frown.
        Face?.PlayExpressionDelayed(ExpressionType.Mad, SecondsToFrown);
        StopAllRoutines();
        StartRoutine(Relight());
    }

    private IEnumerator Relight()
    {
        yield return Wait.Seconds(SecondsToRelight);
        if (m_Pushed)
        {
            EnableFire(true);
        }
    }
}
