/*
 * Shows the silhouettes of painted eggs and saves their colours. SetEggStatus by name turns an
 * egg's number into an index; the overload by index hides the silhouette, shows it at once, or
 * queues it in _due and lets Coloring_Method show it a second later. PassColor records the colour
 * in m_EggColors only when the silhouette is shown, so PreSave and OnDeactivate first show
 * whatever is due. m_EggColors runs parallel to m_EggObjects and needs an entry for each
 * silhouette.
 */
using System.Globalization;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The board on which each super egg appears, in its colour, once it has been painted.</summary>
public class GardensPosterProgress : InteractableObject
{
    private const float ShowDelay = 1;
    private const float EffectSeconds = 2;

    /// <summary>The silhouettes; the first is that of SuperEgg1.</summary>
    public List<Node> m_EggObjects = [];
    public List<Rgba> m_EggColors = [];

    private readonly Queue<(Node Silhouette, Rgba Colour)> _due = [];

    public override void OnDeactivate() => ShowDueAtOnce();

    public override void PreSave() => ShowDueAtOnce();

    public override StateMicroSaveData? GetState() =>
        new GardensPosterProgressData { ValueC = m_EggColors.ConvertAll(ColorConverter.Convert) };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is not GardensPosterProgressData saved)
        {
            return;
        }
        // Saved colours beyond the last silhouette are ignored.
        foreach (var (index, packed) in saved.ValueC.Take(m_EggObjects.Count).Index())
        {
            // Stored here as well, because a hidden egg does not get as far as PassColor.
            m_EggColors[index] = ColorConverter.Convert(packed);
            SetEggStatus(index, m_EggColors[index], packed != 0, false);
        }
    }

    public void SetEggStatus(string eggName, Rgba color, bool value)
    {
        // SuperEgg3 leaves 3, which becomes index 2; a name that leaves no number is ignored.
        var digits = RegistratorNamesAndIds.TruncateId(eggName).Replace(nameof(SuperEgg), "");
        if (int.TryParse(digits, CultureInfo.InvariantCulture, out var number))
        {
            SetEggStatus(number - 1, color, value, true);
        }
    }

    public void SetEggStatus(int index, Rgba color, bool value, bool withEffect)
    {
        // A negative index or one past the end finds nothing and is passed over.
        if (m_EggObjects.ElementAtOrDefault(index) is not { } silhouette)
        {
            return;
        }
        if (!value)
        {
            silhouette.SetActive(false);
        }
        else if (withEffect)
        {
            _due.Enqueue((silhouette, color));
            StartRoutine(Coloring_Method(silhouette, color));
        }
        else
        {
            Show(silhouette, color);
        }
    }

    public void PassColor(Node silhouette, Rgba color)
    {
        m_EggColors[m_EggObjects.IndexOf(silhouette)] = color;
        foreach (var part in silhouette["Model/BodySprites"].Children)
        {
            part.Get<SpriteView>()?.Tint = color;
        }
    }

    private IEnumerator Coloring_Method(Node silhouette, Rgba color)
    {
        yield return Wait.Seconds(ShowDelay);
        // Takes the oldest entry, which is this routine's own, since all of them wait equally long
        // and end in the order they began.
        _due.TryDequeue(out _);
        silhouette.SetActive(true);
        // Compared before PassColor overwrites the old colour; the same colour again makes no
        // sound or effect.
        if (!m_EggColors[m_EggObjects.IndexOf(silhouette)].Matches(color))
        {
            silhouette.PlaySound(CastleSounds.MagicDust);
            ParticleManager.CreateEffect(ParticleType.ClothesWear, silhouette.Position + Vec3.Back, EffectSeconds);
        }
        PassColor(silhouette, color);
    }

    private void Show(Node silhouette, Rgba color)
    {
        silhouette.SetActive(true);
        PassColor(silhouette, color);
    }

    /// <summary>Without this, an egg painted a moment before leaving would never appear.</summary>
    private void ShowDueAtOnce()
    {
        // A routine left waiting would wake later and take an entry that belongs to a newer egg.
        StopAllRoutines();
        while (_due.TryDequeue(out var egg))
        {
            Show(egg.Silhouette, egg.Colour);
        }
    }
}

/// <summary>The colour of each egg on the progress board, as 0xAARRGGBB; 0 for one that was never painted.</summary>
public class GardensPosterProgressData : StateMicroSaveData
{
    /// <summary>
    /// In the order of m_EggObjects, so entry 0 is for SuperEgg1.
    /// </summary>
    public List<uint> ValueC = [];
}
