using System.Globalization;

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

/// <summary>Puts the season's calendar on the screen, if today lies in a season.</summary>
public class CalendarLoader : AdvancedBehaviour_Old
{
    public const string DatesResource = "Save/Additionals/AdditionalsByDate";
    private const string TemplateKey = "CalendarResult";
    private const string ContainerName = "Calendar";

    public static CalendarLoader Instance = null!;

    public CalendarData? m_Data;

    private CalendarEntity? m_CalendarEntity;
    private Node? m_Calendar;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown()
    {
        InstanceStop(ref Instance);
        DestroyCalendar();
        m_Data = null;
    }

    public CalendarData? GetCalendarData() => m_Data;

    public bool IsOpened() => m_Calendar.OrNull()?.GetAllBelow<Calendar>().LastOrDefault()?.IsDialogOpened() ?? false;

    public void LoadCalendar()
    {
        if (m_Calendar != null)
        {
            return;
        }

        var today = Misc.GetTimeInt();
        var seasons = RecordJson.Read<AdditionalsByDateData>(Catalog.LoadText(DatesResource)!).Calendars;
        m_CalendarEntity = seasons.LastOrDefault(season => season.From <= today && today <= season.To);
        if (m_CalendarEntity is null)
        {
            return;
        }

        m_Calendar = GuiTemplatesManager.Instance.Set(TemplateKey, m_CalendarEntity.Template, ContainerName);
        StaticRunChilds<Calendar>(m_Calendar, dialog => dialog.SetDialogOpen(false));
    }

    public void DestroyCalendar()
    {
        if (m_Calendar != null)
        {
            GuiTemplatesManager.Instance.OrNull()?.UnSet(TemplateKey);
        }

        m_CalendarEntity = null;
        m_Calendar = null;
    }
}

/// <summary>The wobble with which a calendar's box asks to be fetched.</summary>
public class CalendarItemAnimation : Component
{
    private const string RestClip = "0";
    private const int Wobbles = 3;
    private const float FadeSeconds = 0.5f;

    /// <summary>Has the clips "0" to "3".</summary>
    public ClipPlayer m_Animation = null!;

    private float m_Time;
    private bool m_CanAnimate;
    private bool m_IsPlaying;

    public ClipPlayer GetAnimation() => m_Animation;

    public bool IsPlaying() => m_IsPlaying;

    public bool CanAnimate() => m_CanAnimate;

    public void SetAnimationg(bool on) => m_CanAnimate = on;

    public void PlayRandom()
    {
        m_Animation.CrossFade(Rng.Range(1, Wobbles + 1).ToString(CultureInfo.InvariantCulture), FadeSeconds);
        m_Time = Rng.Range(1.4f, 2.5f);
        m_IsPlaying = true;
    }

    public override void OnPhysicsStep()
    {
        if (m_IsPlaying && (m_Time -= Clock.PhysicsDelta) < 0)
        {
            m_Animation.CrossFade(RestClip);
            m_IsPlaying = false;
        }
    }
}

/// <summary>The papers, ribbons and faces from which the calendar's boxes are made.</summary>
public class CalendarData : DataObject
{
    public Sprite[] m_BoxPatern = [];
    public Sprite[] m_CoverPaterns = [];
    public Rgba[] m_MainColor = [];
    public Rgba[] m_SecColor = [];
    public Rgba[] m_RuColor = [];
    public Sprite[] m_Expression = [];
}

/// <summary>What the game offers in which season. Dates are numbers of the form yyyymmdd, and both ends count.</summary>
public class AdditionalsByDateData
{
    public CalendarEntity[] Calendars = [];
    public AdditionalsByDateDataEntity[] Objects = [];
}

/// <summary>The days on which one calendar is shown.</summary>
public class CalendarEntity
{
    public int From;
    public int To;
    public string Template = "";
}

/// <summary>The days of an additional save; read with the rest, but not acted on.</summary>
public class AdditionalsByDateDataEntity
{
    public int From;
    public int To;
    public string Save = "";
    public string Project = "";
}
