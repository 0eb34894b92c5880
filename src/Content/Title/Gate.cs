/*
 * Builds the overlay "KidLock", which shows a number in words and nine digit keys to answer it
 * with. Build lays out the sheet, card, question, answer field and keys first, and adds the
 * KidLock component last, with the questions, their answers and the shake from Denied. InWords
 * spells each number once, while the overlay is built, so the language is settled at that moment.
 */
using System.Globalization;
using Marrowvale.Content.Main;
using Marrowvale.Content.Widgets;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Title;

/// <summary>The parental gate: a number written out in words, which takes a reader to type in.</summary>
internal static class Gate
{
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
            // Keys fill rows of three from the top left: i = 5 is the key "6", at x = 150 + 195 *
            // 2 = 540 and y = 145 - 195 = -50. There is no key for 0, so no answer may contain
            // one.
            panel.AddTileButton(digit, digit, Tone.Blue).Quiet().At(150 + 195 * (i % 3), 145 - 195 * (i / 3));
        }

        // Doubles are left out, since a child who drums on one key would get them right.
        int[] numbers = [.. Enumerable.Range(31, 69).Where(number => number % 10 != 0 && number % 11 != 0)];
        // Both arrays come from the same list in the same order, so a question and its answer
        // share an index.
        canvas.Add(() =>
            new KidLock
            {
                m_Questions = [.. numbers.Select(InWords)],
                m_Answers = [.. numbers.Select(number => number.ToString(CultureInfo.InvariantCulture))],
                m_DeniedAnimation = panel.CanPlay(Denied()),
            }
        );
    }

    /// <summary>Two digits from 31 on, neither of them 0, in the device's language.</summary>
    private static string InWords(int number)
    {
        // Turns the digits into places in the word lists: 42 gives ten = 1 and one = 1, so
        // "forty-two". A number below 30 or one that ends in 0 gives the index -1, which throws.
        var (ten, one) = (number / 10 - 3, number % 10 - 1);
        // Any language code but "es" gets the English words.
        return Device.LanguageCode switch
        {
            "es" => Pick("treinta cuarenta cincuenta sesenta setenta ochenta noventa", ten)
                + " y "
                + Pick("uno dos tres cuatro cinco seis siete ocho nueve", one),
            _ => Pick("thirty forty fifty sixty seventy eighty ninety", ten)
                + "-"
                + Pick("one two three four five six seven eight nine", one),
        };

        static string Pick(string words, int index) => words.Split(' ')[index];
    }

    private static MotionClip Denied() =>
        new MotionClip("Denied", 0.5f).MoveX("AnswerWell", 0, -26, 22, -16, 10, 0).Wobble("Lock", 18);
}
