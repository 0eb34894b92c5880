/*
 * Builds two full pages, one for choosing a player and one for creating a player, and connects
 * their controls to the components that hold the behaviour. The picker has to be built first,
 * since AddCreator hooks the picker into the creator's back button. Both pages draw their avatar
 * with AddPortrait, and the creator adds three steppers for grade, subject and gender. The
 * components read and change the page through the labels and buttons assigned to their fields
 * here, and through images and labels that are known by name.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using static Marrowvale.Content.Learning.AccountParts;

namespace Marrowvale.Content.Learning;

/// <summary>The player picker and the player creator.</summary>
internal static class PlayerScreens
{
    /// <summary>
    /// Centre line of the three steppers on the creator's card. It mirrors the avatar, which stands
    /// at -450 on the same card.
    /// </summary>
    private const float StepperX = 430;
    private const float ValueWidth = 480;

    public static BrindlePickPlayer AddPicker(Node menu)
    {
        var picker = menu.AddLayer("PickPlayer").Node.Add<BrindlePickPlayer>();
        var page = picker.AddPage("PickPlayerPanel", Backdrop.Sea, "Account_Players_PickTitle");
        page.AddCloseButton("PickPlayerCloseButton").OnClick(picker.ClosePanel);
        page.AddCard("Card", 1100, 720).At(0, 20);

        var avatar = page.AddBox("Avatar").At(0, 90);
        AddPortrait(avatar, 500, 540, 190, picker.DecreasePlayer, picker.IncreasePlayer);
        picker._playerName = page.AddHeading("PlayerName", Words.As<NameLabel>(""), 960, 88).At(0, -236);

        page.AddPillButton("NewPlayer", Key("Account_Players_New"), Tone.Cream, 560, Icon.Plus)
            .At(-310, -460)
            .OnClick(picker.NewPlayer);
        page.AddPillButton("Continue", Key("Account_Generic_Continue"), Tone.Green, 560, Icon.Right)
            .At(310, -460)
            .OnClick(picker.SelectPlayer);
        return picker;
    }

    /// <summary>
    /// Needs the picker from AddPicker, because leaving this page may have to bring the picker
    /// back.
    /// </summary>
    public static BrindlePlayerCreator AddCreator(Node menu, BrindlePickPlayer picker)
    {
        var creator = menu.AddLayer("PlayerCreator").Node.Add<BrindlePlayerCreator>();
        var page = creator.AddPage("CreatePlayerScreen", Backdrop.Meadow, "Account_Players_CreateTitle");
        // One click runs two handlers: the creator's own step back, and then the picker's
        // ReturnIfUndecided. The button starts hidden, so something has to show it before this way
        // out exists.
        page.AddBackButton("BackButton")
            .OnClick(creator.BackFromCreatePlayerScreen)
            .OnClick(picker.ReturnIfUndecided)
            .Hidden();
        var card = page.AddCard("Container", 1820, 760).At(0, 10);
        // The rim keeps the button readable while it is faded.
        page.AddImage("Rim", WidgetArt.Pill(Tone.Cream), 640, 124).At(0, -470);
        // Made before the nickname field, which submits through it. It starts disabled, and
        // EnableButtonsCreatePlayer runs on each edit of that field.
        var save = page.AddPillButton("CreatePlayerButton", Key("Account_Generic_Save"), width: 640, icon: Icon.Tick)
            .At(0, -470)
            .OnClick(creator.RegisterPlayer)
            .Set(button => button.Interactable = false);

        var avatar = card.AddBox("Avatar").At(-450, 100);
        AddPortrait(avatar, 440, 316, 136, creator.DecreaseAvatar, creator.IncreaseAvatar);
        avatar
            .AddField("NicknameField", Key("Account_Players_Name"), 740, Icon.Pencil)
            .At(0, -340)
            .OnEdit(creator.EnableButtonsCreatePlayer)
            .Submits(save)
            .Set(field => field.CharacterLimit = NewPlayerBody.LongestName);

        var grade = AddStepper(
            card,
            "Grade",
            "Account_Player_KEY_GRADE_TEXT",
            220,
            creator.DecreaseGrade,
            creator.IncreaseGrade
        );
        // Pre-school is grade 100, which would only puzzle a reader.
        grade.AddLabel("NumberText", "100", 100, 60).Hidden();
        // AddValue returns the label inside the stepper's well, so the creator writes its text
        // there and never needs the stepper itself.
        creator.GradeAndNumberText = AddValue(grade);
        creator.currentSubjectTxt = AddValue(
            AddStepper(card, "Subject", "Account_Players_Subject", -6, creator.DecreaseSubject, creator.IncreaseSubject)
        );

        var gender = AddStepper(
            card,
            "Gender",
            "Account_Players_Gender",
            -232,
            creator.DecreaseGender,
            creator.IncreaseGender
        );
        // The three choices lie on top of each other at the same place in one well, so just one
        // may be enabled at a time. Boy is the one enabled at the start.
        foreach (var name in new[] { "Boy", "Girl", "NoGender" })
        {
            var image = gender.AddImage($"{name}Image", Pictures[name].Sprite, 112, 112).At(-166, 0);
            image.Enabled = name == "Boy";
            var caption = gender.AddHeading(name, Key($"Account_Players_{name}"), 330, 46).At(60, 0);
            // The caption copies its image's state every frame. Code that changes the choice
            // therefore only has to switch the images, and a caption set directly would be
            // overwritten on the next frame.
            caption.Node.EachFrame(() => caption.Enabled = image.Enabled);
        }
        return creator;
    }

    /// <summary>
    /// Puts a framed avatar between two arrows, which stand at arrowX to either side of the centre.
    /// The picture has no sprite yet and fills 84% of the frame, so a size of 500 gives 420.
    /// </summary>
    private static void AddPortrait(
        UiRect place,
        float size,
        float arrowX,
        float arrowSize,
        Action previous,
        Action next
    )
    {
        var frame = place.AddImage("Frame", Pictures["Rosette"].Sprite, size, size);
        frame.AddImage("AvatarImage", null, size * 0.84f, size * 0.84f);
        var motion = frame.Node.CanPlay(new MotionClip("Hop", 0.35f).Squash("", 0.88, 1.07, 1).Wobble("", 6));
        foreach (var arrow in AddArrows(place, arrowX, arrowSize, Tone.Orange, previous, next))
        {
            // A second handler on the same button, next to the one from AddArrows, so the portrait
            // hops whichever way the player steps.
            arrow.OnClick(() => motion.Play("Hop"));
        }
    }

    /// <summary>
    /// Makes a well with its caption above and an arrow on either side, and returns the well so
    /// that the caller can add what it shows. With y at 220 the well's centre is at 204 and the
    /// caption sits 98 above that.
    /// </summary>
    private static UiImage AddStepper(UiImage card, string name, string caption, float y, Action previous, Action next)
    {
        var well = card.AddWell(name, ValueWidth, 132).At(StepperX, y - 16);
        well.AddHeading("Caption", Key(caption), ValueWidth, 40).Tinted(Palette.SoftInk).At(0, 98);
        // Half the well is 240, so the arrows are centred at 324 to either side. They are 128
        // wide, which leaves 20 units between the well and an arrow.
        AddArrows(well, ValueWidth / 2 + 84, 128, Tone.Teal, previous, next);
        return well;
    }

    private static UiLabel AddValue(UiImage stepper) => stepper.AddHeading("Value", "", ValueWidth - 40, 54);

    /// <summary>
    /// Returns both buttons so that AddPortrait can attach its hop to them. AddStepper has no use
    /// for them.
    /// </summary>
    private static UiButton[] AddArrows(Entity parent, float x, float size, Tone tone, Action previous, Action next) =>
        [
            parent.AddRoundButton("Previous", Icon.Previous, tone, size).At(-x, 0).OnClick(previous),
            parent.AddRoundButton("Next", Icon.Next, tone, size).At(x, 0).OnClick(next),
        ];
}
