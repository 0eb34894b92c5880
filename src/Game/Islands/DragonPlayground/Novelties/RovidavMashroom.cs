/*
 * Keeps a mushroom's looks as saved indices and moves the visible size and colour towards them. A
 * meal goes to RovidavMashroomEatResolve, which waits for the chewing and then calls Randomize on
 * the mushroom; that changes m_Params and starts a timed transition through Refresh. OnFrame
 * carries the transition on, while loading and Init jump straight to the end. Saving digests
 * pending meals at once, so their changes are in m_Params.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A mushroom's look, as indices into its choices, and its size from 0 to 2.</summary>
public class RovidavMashroomMicroSaveData : StateMicroSaveData
{
    public int Sprout;
    public int Mustashe;
    public int Color;
    public int Size;
}

/// <summary>A mushroom with a face, which grows and changes its looks with every meal.</summary>
public class RovidavMashroom : MagicAnimalSproutRelease
{
    public const float RootedMouth = 2;

    private const float PluckedMouth = 0.2f;
    private const int LargestSize = 2;
    private const int ChangesPerMeal = 2;
    private const int DrawRange = 10_000;
    private const float ChangeSeconds = 2;
    private const float GrowthPerSecond = 0.5f;
    private const float ColourStep = 0.1f;

    public Node[] m_Sprouts = [];
    public Node[] m_Mustashes = [];
    public SpriteView[] m_ColorificationSprites = [];
    public Rgba[] m_Colors = [];

    /// <summary>The growth from the smallest size to the largest.</summary>
    public OptiMomentFactorAnimation m_Animation = null!;
    public PhysicsSingleCircle m_MouthCollider = null!;
    public RovidavMashroomMicroSaveData m_Params = new();

    /// <summary>
    /// The size and colour shown now, next to those aimed at; m_Time is what is left of the
    /// transition, and nothing moves once it is 0 or less.
    /// </summary>
    private float m_F;
    private float m_FTarget;
    private Rgba m_Color;
    private Rgba m_ColorTarget;
    private float m_Time;

    public override void Init() => Refresh(fast: true);

    public override StateMicroSaveData? GetState() => m_Params;

    public override void ApplyState(StateMicroSaveData data)
    {
        // Data of another type leaves the present looks as they are.
        m_Params = data as RovidavMashroomMicroSaveData ?? m_Params;
        Refresh(fast: true);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        // The mouth is wide, 2, only while the mushroom is still in its creator; OnRelease narrows
        // it to 0.2.
        m_MouthCollider.SetRadius(m_InCreator ? RootedMouth : PluckedMouth);
    }

    public override void OnRelease()
    {
        base.OnRelease();
        m_MouthCollider.SetRadius(PluckedMouth);
    }

    public override void OnFrame()
    {
        if (m_Time > 0)
        {
            m_Time -= Clock.Delta;
            // Size moves evenly, so one step of growth, 0.5, takes a second and fits in the two
            // that a change lasts. Colour closes a tenth of the remaining gap each frame.
            Show(
                Maths.MoveTowards(m_F, m_FTarget, GrowthPerSecond * Clock.Delta),
                Rgba.Lerp(m_Color, m_ColorTarget, ColourStep)
            );
        }
    }

    public void Refresh(bool fast)
    {
        m_Sprouts.ShowOnly(m_Params.Sprout);
        m_Mustashes.ShowOnly(m_Params.Mustashe);
        // An index beyond the choices takes the nearest valid colour. m_Colors must not be empty,
        // as Clamp throws when its maximum is below its minimum.
        m_ColorTarget = m_Colors[Math.Clamp(m_Params.Color, 0, m_Colors.Length - 1)];
        // Sizes 0, 1 and 2 become 0, 0.5 and 1; without the cast, size 1 would be divided as
        // integers and give 0.
        m_FTarget = (float)m_Params.Size / LargestSize;
        m_Time = fast ? -1 : ChangeSeconds;
        if (fast)
        {
            Show(m_FTarget, m_ColorTarget);
        }
    }

    public void Randomize()
    {
        _ = Draw(DrawRange);
        // A mushroom at the largest size stays there, and later meals change only its looks.
        m_Params.Size = Math.Clamp(m_Params.Size + 1, 0, LargestSize);

        List<Action> features =
        [
            () => m_Params.Sprout = Another(m_Params.Sprout, m_Sprouts.Length),
            () => m_Params.Mustashe = Another(m_Params.Mustashe, m_Mustashes.Length),
            () => m_Params.Color = Another(m_Params.Color, m_Colors.Length),
        ];
        List<Action> picked = [];
        // Each picked feature leaves the list, so the two changes of a meal are never the same
        // one. The list must start with at least ChangesPerMeal entries, or Draw would divide by
        // 0.
        while (picked.Count < ChangesPerMeal)
        {
            picked.Add(features[Draw(features.Count)]);
            features.Remove(picked[^1]);
        }

        picked.ForEach(change => change());
        Refresh(fast: false);
        RunChilds<AchievementMarker>(marker => marker.StartAchievement(AchievementType.SimpleAchievement, 0));
    }

    private static int Draw(int choices) => Rng.Range(0, DrawRange) % choices;

    private static int Another(int current, int choices)
    {
        var next = current;
        // Draws until the index differs from the current one. With one choice or none there is
        // nothing else to find, so the current index is returned.
        while (choices > 1 && next == current)
        {
            next = Draw(choices);
        }

        return next;
    }

    private void Show(float size, Rgba colour)
    {
        // What is shown becomes the starting point of the next frame's step.
        m_F = size;
        m_Color = colour;
        m_Animation.SetF(size);
        foreach (var sprite in m_ColorificationSprites)
        {
            sprite.Tint = colour;
        }
    }
}

/// <summary>What the mushroom is to a mouth that eats it.</summary>
public class MashroomFoodParameters : FoodParameters;

/// <summary>Changes a mushroom once it has chewed its meal.</summary>
public class RovidavMashroomEatResolve : MouthEaterResolve
{
    private const float ChewingSeconds = 2.5f;

    /// <summary>
    /// Meals still being chewed. Resolve adds one and Digest takes one off, so OnActivate knows how
    /// many routines to start; each waits the full time again.
    /// </summary>
    private int _meals;

    public override void Resolve()
    {
        _meals++;
        StartRoutine(EatMethod());
    }

    /// <summary>Chewing dies with the floor's activity, so it starts again.</summary>
    public override void OnActivate()
    {
        for (var i = 0; i < _meals; i++)
        {
            StartRoutine(EatMethod());
        }
    }

    /// <summary>The food is gone from the save, so what it does must be in it.</summary>
    public override void PreSave()
    {
        // The routines stop first, or they would later digest meals that the loop has already
        // counted off.
        StopAllRoutines();
        while (_meals > 0)
        {
            Digest();
        }
    }

    public IEnumerator EatMethod() => Delayed(Digest, ChewingSeconds);

    private void Digest()
    {
        _meals--;
        GetParentObject()?.Run<RovidavMashroom>(mushroom => mushroom.Randomize());
    }
}
