using System.Globalization;
using Marrowvale.Content.Main;
using Marrowvale.Content.Widgets;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Title;

/// <summary>The parental gate: a number written out in words, which takes a reader to type in.</summary>
internal static class Gate
{
    private static (string[] Tens, string And, string[] Ones) Numerals =>
        Device.LanguageCode == "es"
            ? (
                ["treinta", "cuarenta", "cincuenta", "sesenta", "setenta", "ochenta", "noventa"],
                " y ",
                ["uno", "dos", "tres", "cuatro", "cinco", "seis", "siete", "ocho", "nueve"]
            )
            : (
                ["thirty", "forty", "fifty", "sixty", "seventy", "eighty", "ninety"],
                "-",
                ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine"]
            );

    public static void Build()
    {
        var canvas = GameWidgets.Overlay("KidLock", KidLock.CanvasHeight, CanvasOrder.Gate)["UI"];
        var panel = canvas.AddSheet(KidLock.CanvasHeight);
        panel.AddShade("BackgroundBack").Node.Add(() => new UiButton { PressedScale = 1 });
        var card = panel.AddCard("Card", 1440, 800).At(0, -20);
        card.AddRibbon("Title", "Gate_Title", 900).Localized().Anchored(Alignment.Top, 0, -16);
        panel.AddRoundButton("Back", Icon.Close, Tone.Red, 136).Quiet().At(690, 350);

        const float left = -320;
        panel.AddBadge("Lock", Icon.Lock, Tone.Yellow, 130).At(left, 190);
        panel.AddLabel("Hint", "Gate_Hint", 640, 70, 42).Localized().Tinted(Palette.SoftInk).At(left, 66);
        panel.AddHeading("QuestionText", "", 660, 84).At(left, -36);
        panel.AddWell("AnswerWell", 320, 170).At(left, -220);
        panel.AddHeading("AnswerText", "", 280, 104).At(left, -216);
        for (var i = 0; i < 9; i++)
        {
            var digit = (i + 1).ToString(CultureInfo.InvariantCulture);
            panel.AddTileButton(digit, digit, Tone.Blue).Quiet().At(150 + 195 * (i % 3), 145 - 195 * (i / 3));
        }

        // Doubles are left out, since a child who drums on one key would get them right.
        var (tens, and, ones) = Numerals;
        var numbers = tens.Index()
            .SelectMany(ten =>
                ones.Index()
                    .Select(one => (Words: $"{ten.Item}{and}{one.Item}", Digits: $"{ten.Index + 3}{one.Index + 1}"))
            )
            .Where(number => number.Digits[0] != number.Digits[1])
            .ToArray();
        canvas.Add(() =>
            new KidLock
            {
                m_Questions = [.. numbers.Select(number => number.Words)],
                m_Answers = [.. numbers.Select(number => number.Digits)],
                m_DeniedAnimation = panel.CanPlay(Denied()),
            }
        );
    }

    private static MotionClip Denied() =>
        new MotionClip("Denied", 0.5f).MoveX("AnswerWell", 0, -26, 22, -16, 10, 0).Wobble("Lock", 18);
}
