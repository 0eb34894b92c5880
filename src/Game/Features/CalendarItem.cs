namespace Marrowvale.Game.Features;

/// <summary>One day's box in the calendar: still to come, waiting to be fetched, or open.</summary>
public class CalendarItem : AdvancedBehaviour_Old
{
    private const float VeilAlpha = 0.87f;
    private const int PreviewLooks = 1_000_000;

    /// <summary>The box counts as open once a thing of this template is in any save.</summary>
    public string m_MarkName = "";

    /// <summary>The closed box.</summary>
    public Node m_AnimationTransform = null!;
    public Node m_UnpackedTransform = null!;
    public Node m_Down = null!;

    /// <summary>Veils a box whose day has not come.</summary>
    public Node m_TopOverdraw = null!;

    /// <summary>As yyyymmdd.</summary>
    public int m_Day;
    public Rgba m_UnpackedColor;
    public Rgba m_Color;

    /// <summary>Carries the image that takes the tap.</summary>
    public Node m_Gui = null!;

    // Where the present lies.
    public string m_Project = "";
    public int m_Floor;
    public float m_Side;

    public UiLabel m_DayText = null!;
    public Rgba m_NormalDayColor;
    public Rgba m_CurrientDayColor;

    public string GetMarkName() => m_MarkName;

    public int GetTimeInt() => m_Day;

    /// <summary>Authoring: tries out a look.</summary>
    public void Generate() =>
        SetParameters(Rng.Range(0, PreviewLooks), available: true, unpacked: false, thisDay: false);

    public void SetParameters(int randomIndex, bool available, bool unpacked, bool thisDay)
    {
        if (CalendarLoader.Instance.OrNull()?.GetCalendarData() is not { } looks)
        {
            return;
        }

        foreach (var view in GetAllBelow<SpriteView>(includeInactive: true))
        {
            Wrap(view, looks, randomIndex);
        }

        SafeRun(() => ShowState(available, unpacked, thisDay));
        foreach (var wobble in GetAllBelow<CalendarItemAnimation>(includeInactive: true))
        {
            wobble.SetAnimationg(available && !unpacked);
        }
    }

    public void OnClick()
    {
        GuiDialogsManager.Instance.CloseDialogs();
        Fader.Instance.FadeIn(Travel, logo: World.Instance.GetWorld() != m_Project);
    }

    /// <summary>A sprite's name tells what part of the box it is.</summary>
    private static void Wrap(SpriteView view, CalendarData looks, int index)
    {
        T Pick<T>(T[] choices) => choices[Math.Abs(index % choices.Length)];
        bool Is(string part) => view.Name.Contains(part, StringComparison.Ordinal);

        view.Tint =
            Is("Bant") ? Pick(looks.m_RuColor)
            : Is("M") ? Pick(looks.m_MainColor)
            : Is("S") ? Pick(looks.m_SecColor)
            : view.Tint;
        view.Sprite =
            Is("Expre") ? Pick(looks.m_Expression)
            : Is("Cover") ? Pick(looks.m_CoverPaterns)
            : Is("Patern") ? Pick(looks.m_BoxPatern)
            : view.Sprite;
    }

    private void ShowState(bool available, bool unpacked, bool thisDay)
    {
        m_UnpackedTransform.SetActive(available && unpacked);
        m_AnimationTransform.SetActive(!(available && unpacked));
        m_TopOverdraw.SetActive(!available);
        var colour = unpacked ? m_UnpackedColor : m_Color;
        m_Down.Get<SpriteView>()!.Tint = colour;
        m_TopOverdraw.Get<SpriteView>()!.Tint = colour.WithAlpha(VeilAlpha);
        m_Gui.Get<UiImage>()!.Enabled = available && !unpacked;
        m_DayText.Colour = thisDay ? m_CurrientDayColor : m_NormalDayColor;
    }

    private void Travel()
    {
        // An island that is left for another would otherwise lose all play since its last save.
        StateManager.Current?.AutoSave();
        StateManager.Instance.SetState(new GamePlayState(m_Project, m_Floor, m_Side, ship: false));
    }
}
