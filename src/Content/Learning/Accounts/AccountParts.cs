using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Learning;

/// <summary>The pieces that the account screens have in common.</summary>
internal static class AccountParts
{
    /// <summary>Where the form stands on a sheet, to the right of its picture.</summary>
    public const float FormX = 260;
    public const float FormWidth = 900;

    private const int LongestAddress = 254;

    public static ArtSheet Pictures => Art.Sheet("Learning/Accounts/Accounts");

    public static Words Key(string key) => Words.As<LocaliseText>(key);

    /// <summary>A hidden page, usually with a backdrop and, on a ribbon, a title.</summary>
    public static Node AddPage(this Entity parent, string name, Backdrop? backdrop, string? title = null)
    {
        var page = parent.AddLayer(name).Hidden().Node;
        if (backdrop is { } picture)
        {
            page.AddBackdrop(picture);
        }
        if (title != null)
        {
            page.AddRibbon("Title", Key(title), 1240).At(0, 468);
        }
        return page;
    }

    /// <summary>A page for grown-ups: a card with a picture on its left and room for a form.</summary>
    public static Node AddSheet(this Entity parent, string name, string title, string picture)
    {
        var page = parent.AddPage(name, Backdrop.Study);
        page.AddCard("Card", 1620, 880).At(0, -40);
        page.AddRibbon("Title", Key(title), 1100).At(0, 396);
        page.AddDrawing(picture, 500).At(-500, -40);
        return page;
    }

    /// <summary>One of the drawings, rocking gently.</summary>
    public static UiRect AddDrawing(this Entity parent, string name, float size)
    {
        var place = parent.AddBox("Drawing", size, size);
        place.AddImage("Halo", Pictures["Halo"].Sprite, size, size).Untouchable();
        place.AddImage("Art", Pictures[name].Sprite, size * 0.84f, size * 0.84f).Untouchable();
        place.Node.Plays(new MotionClip("Rock", 4).Looping().Sway("Art", 2.5));
        return place;
    }

    /// <summary>A picture that the server sends. A pale one stands in until it arrives.</summary>
    public static UiImage AddServerPicture(this Entity parent, float width, float height)
    {
        var frame = parent.AddPanel("Frame", Rgba.White, width, height).Untouchable();
        frame.Node.Add<UiMask>();
        return frame.AddImage("Picture", Pictures["Placeholder"].Sprite, width, height).Untouchable();
    }

    public static UiInputField AddEmailField(
        this Entity parent,
        string name,
        Action<UiLabel>? tidy,
        float width = FormWidth
    )
    {
        var field = parent.AddField(name, Key("Account_SignIn_Email"), width, Icon.Mail);
        field.CharacterLimit = LongestAddress;
        field.Changed.Bind(_ => tidy?.Invoke(field.Label));
        return field;
    }

    public static UiInputField AddPasswordField(
        this Entity parent,
        string name,
        string hint,
        float width = FormWidth
    ) => parent.AddField(name, Key(hint), width, Icon.Key).Set(field => field.Masked = true);

    public static UiInputField OnEdit(this UiInputField field, Action action) =>
        field.Set(it => it.Changed.Bind(_ => action()));

    /// <summary>Lets the enter key press a button, while that can be pressed.</summary>
    public static UiInputField Submits(this UiInputField field, UiButton button)
    {
        field.Submitted.Bind(_ =>
        {
            if (button.IsUsable)
            {
                field.Unfocus();
                button.Clicked.Raise();
            }
        });
        return field;
    }

    /// <summary>A hidden warning sign with its reason, under a field.</summary>
    public static UiImage AddErrorMark(this UiInputField field, string key)
    {
        var mark = field
            .AddIcon("Error", Icon.Warning, 42, Palette.ErrorInk)
            .Anchored(Alignment.BottomLeft, 60, -26)
            .Hidden();
        mark.AddLabel("Reason", Key(key), 760, 50, 36).Tinted(Palette.ErrorInk).Aligned(Alignment.Left).At(426, 0);
        return mark;
    }
}
