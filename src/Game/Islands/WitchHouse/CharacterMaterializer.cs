namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Keeps the spells that make a character a statue of stone or gold, and plays them one after the other.</summary>
public class CharacterMaterializer : InteractableObject
{
    private const int Flesh = -1;

    /// <summary>The first is playing, and at most one more waits behind it.</summary>
    [Transient]
    public List<MaterializerBase> m_Materializers = [];

    // A loaded spell that is not cast yet. On another floor that takes until the child goes there.
    private int _loaded = Flesh;
    private Routine? _recasting;

    private SimpleAdditionalTextureMaterializer? Holding =>
        GetCurientMaterializer() is SimpleAdditionalTextureMaterializer effect && effect.GetDirection() > 0
            ? effect
            : null;

    public override void OnActivate()
    {
        base.OnActivate();
        RecastIfLoaded();
    }

    public override void OnFrame()
    {
        if (m_Materializers is not [var playing, ..] || playing.Update())
        {
            return;
        }

        playing.Destroy();
        m_Materializers.RemoveAt(0);
        if (m_Materializers is [var next])
        {
            next.StartEffect();
        }
    }

    public override StateMicroSaveData? GetState() =>
        new IntMicroSaveData { ValueI = (int?)Holding?.GetMaterializationType() ?? _loaded };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData { ValueI: >= 0 } saved)
        {
            _loaded = saved.ValueI;
            RecastIfLoaded();
        }
    }

    public void CreateNew(MaterializerBase materializer)
    {
        materializer.SetParent(this);
        DropWaiting();
        m_Materializers.Add(materializer);
        if (m_Materializers.Count == 1)
        {
            materializer.StartEffect();
        }
    }

    public void StopEffect()
    {
        DropWaiting();
        m_Materializers.FirstOrDefault()?.StopEffect();
    }

    public MaterializerBase? GetCurientMaterializer() => m_Materializers.LastOrDefault();

    /// <summary>A statue keeps its pose in the tray.</summary>
    public void ToSelectificator()
    {
        if (Holding is not null)
        {
            Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Hold));
        }
    }

    private void DropWaiting()
    {
        while (m_Materializers.Count > 1)
        {
            m_Materializers[1].Discard();
            m_Materializers.RemoveAt(1);
        }
    }

    private void RecastIfLoaded()
    {
        if (_loaded != Flesh)
        {
            StopRoutine(_recasting);
            _recasting = StartRoutine(Recast());
        }
    }

    /// <summary>Waits for the character to have put on its head and clothes.</summary>
    private IEnumerator Recast()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        CreateNew(new SimpleAdditionalTextureMaterializer((CharacterMaterializationType)_loaded));
        _loaded = Flesh;
    }
}
