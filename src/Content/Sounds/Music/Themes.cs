/*
 * Composes the long background pieces, each from a score, a melody, two lead instruments and a
 * function that writes the accompaniment. Compose hands its score to that function, so a theme can
 * create the score in place and still have tune and accompaniment agree on speed, chords and key.
 * The melody is rendered twice, once for each instrument, and Score.Verses joins the two versions.
 * The recipes are static fields, so all of them are composed when the class is initialised, and
 * none depends on another. Bass is shared with the toy tunes.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The background music: sixteen quiet bars for the title, the map and each island.</summary>
[ProcessWide]
internal static class Themes
{
    /// <summary>
    /// Passes a quietness of 4 in place of the default 10, so the title stands 6 decibels above the
    /// themes that leave it out. The first lead doubles the pipe with a soft bell an octave higher,
    /// since twice the frequency is one octave. The tune is sixteen bars of 8 steps at 0.24, or
    /// 30.72 seconds for one verse. The melody has to fill the same number of bars as the chord
    /// list, with the strokes marking the bars for the reader to count.
    /// </summary>
    public static readonly Recipe Title = Compose(
        new Score(0.24, 8, "C G Am F C G F C  F C Dm G F C G C", Key: 2),
        """
        E-G-c-G- | B-d-B-G- | A-c-e-dc | A---..GF | E-G-c-e- | d-B-G-AB | c-A-F-AB | c-----..
        A-c-f-ed | e-c-G--- | F-A-d-cA | B-G-D-G- | A-c-f-ef | g-e-c-e- | d-G-A-B- | c-----..
        """,
        (hz, seconds) => Pipe(hz, seconds) + Tine(hz * 2, seconds) * 0.35,
        Mallet,
        score =>
            [score.Backing("15853585", Harp) * 0.4, Bass(score, "1---5---"), score.Beat("..x...X.", Shake()) * 0.12],
        quietness: 4
    );

    /// <summary>
    /// Six steps to the bar give it a lilt, and sixteen bars at 0.29 last 27.84 seconds. The last
    /// bar rests for four steps and then plays E and F, a pick-up that leads into the G of the
    /// first bar when the tune comes round again. A change to the opening note should be tried
    /// together with those two.
    /// </summary>
    public static readonly Recipe Map = Compose(
        new Score(0.29, 6, "C C F C Am F G G  C C F C Am G C C"),
        """
        G-EG-c | e--c-- | A-FA-c | G---.. | A-Bc-e | d-cA-c | B-AG-A | B--d--
        G-EG-c | e--g-- | f-ec-A | G---.. | A-ce-c | d-BG-B | c----- | ....EF
        """,
        Pipe,
        Tine,
        score => [score.Backing("135853", Harp) * 0.45, Bass(score, "1-----")]
    );

    /// <summary>A courtly dance for lute.</summary>
    public static readonly Recipe Castle = Compose(
        new Score(0.3, 6, "C G C F C Dm G G  C G Am F C G C C"),
        """
        c-G-E- | D-GAB- | c-e-c- | A---.. | G-EFG- | F-DEF- | D-G-B- | d---..
        e-c-G- | B-dcB- | c-A-E- | F-A-c- | e-dcG- | D-G-B- | c----- | ....G-
        """,
        Lute,
        Pipe,
        score => [score.Backing("..x.x.", Harp) * 0.22, score.Backing("5-----", Strings) * 0.15, Bass(score, "1---..")]
    );

    /// <summary>The dwarfs' march to work.</summary>
    public static readonly Recipe Mountain = Compose(
        new Score(0.26, 8, "C C F C C Am Dm G  C C F Dm C G C C", Key: -2),
        """
        C.E.G.G. | E.G.c--- | A.A.c.A. | G-E-G-.. | C.E.G.G. | A.c.e--- | d.d.A.F. | G-B-d-..
        e.e.c.G. | e.d.c--- | A.c.f.c. | d-A-F-.. | G.c.e.c. | d.B.G.B. | c-G-E-G- | c---....
        """,
        Mallet,
        Squeezebox,
        score =>
            [
                score.Backing("1...5...", Brass, -1) * 0.35,
                score.Backing("..x...x.", Pizzicato) * 0.2,
                score.Beat("........|......x.", Glass(1865, 0.4)) * 0.3,
            ]
    );

    /// <summary>A music-box waltz on five notes: curious, never frightening.</summary>
    public static readonly Recipe WitchHouse = Compose(
        new Score(0.31, 6, "Am Am C C Dm Am G G  Am Am C C Dm G Am Am"),
        """
        A.c.e. | d-c-A- | G.c.e. | g---e- | d.d.A. | c-A-E- | G.A.d. | d---..
        e.c.A. | E-A-c- | e.g.e. | c---G- | A.d.a. | g-d-G- | A----- | ..E.G.
        """,
        Tine,
        Pipe,
        score => [score.Backing("..5.8.", Pizzicato) * 0.35, Bass(score, "1-....")]
    );

    /// <summary>A sea shanty.</summary>
    public static readonly Recipe SkyVillage = Compose(
        new Score(0.24, 6, "C C G G F C G G  C C F F C G C C", Key: -3),
        """
        c-cc-G | E-Gc-- | d-dd-B | G-Bd-- | c-AF-A | G-EC-E | D-GB-A | G---.G
        c-ce-d | c-GE-G | A-Af-e | c-AF-A | G-ce-c | d-BG-B | c--G-- | c---..
        """,
        (hz, seconds) => Squeezebox(hz, seconds).Muffled(2000),
        Pipe,
        score => [score.Backing("..x..x", Lute) * 0.22, Bass(score, "1--5--"), score.Beat("X..x.x", Drum(110)) * 0.2]
    );

    /// <summary>A calypso for playing ball to.</summary>
    public static readonly Recipe DragonPlayground = Compose(
        new Score(0.23, 8, "C F G C C F G C  Am F C G Am F G C"),
        """
        e..g..e. | f..a..f. | d..g..d. | e-c-G-.. | e..g..e. | f..c..A. | B.d.g.B. | c---....
        A.ce.cA. | A.cf.cA. | G.ce.ge. | d--B--G. | A.ce.ae. | f.ca.fc. | d..B..G. | c---....
        """,
        Mallet,
        Lute,
        score =>
            [
                score.Backing(".x.x.x.x", Pizzicato) * 0.16,
                Bass(score, "1--3--5-"),
                score.Beat("X..x..x.", Drum(330, 0.14)) * 0.2,
            ]
    );

    /// <summary>
    /// The apostrophe belongs to the note before it and takes no step of its own. The bar e-g-c'-g-
    /// therefore has nine characters but still eight steps, like its neighbours; leave the mark out
    /// of the count when editing. The last bar climbs G, c, e, f towards the g that opens the tune,
    /// so it is not a resting place like the endings of other themes. The factors on strings and
    /// bells are small because they only colour the tune.
    /// </summary>
    public static readonly Recipe WinterWorkshop = Compose(
        new Score(0.25, 8, "C Em F G C Am Dm G  C Em F Dm C G C C", Key: -1),
        """
        g-e-c-eg | b-g-e--- | a-f-c-fa | g---d--- | g-e-c-eg | a-e-c-e- | f-d-A-df | d-----..
        e-g-c'-g- | b-g-e-g- | a-c'-a-f- | d-f-a--- | g-e-c-e- | d-g-B-d- | c-----.. | G-c-e-f-
        """,
        Tine,
        Pipe,
        score =>
            [
                score.Backing("x-------", Strings) * 0.13,
                Bass(score, "1---5---"),
                score.Beat("X.x.X.x.", SleighBells()) * 0.15,
            ]
    );

    /// <summary>Slow and broad, at a giant's pace.</summary>
    public static readonly Recipe Harbour = Compose(
        new Score(0.28, 8, "C F C G Am F G G  C F C Am F G C C", Key: -2),
        """
        C---E-G- | A-----F- | G---E-C- | D-----.. | E---A-B- | c---A-F- | G-A-B-G- | d-----..
        e---c-G- | A---c-A- | G---E-G- | A-----.. | F-A-c-A- | G-B-d-B- | c------- | ....G-E-
        """,
        (hz, seconds) => Brass(hz, seconds).Muffled(1200),
        Harp,
        score => [score.Backing("1.5.8.5.", Harp, 1) * 0.4, Bass(score, "1-----5-")]
    );

    /// <summary>
    /// Key is 5 here, the highest among these themes, so the written letters sound higher than they
    /// would in a score without a key. The accompaniment is written by chord and moves with the
    /// score, which means that a new key needs no other edit. The bass plays one note to the bar,
    /// leaving the movement to the mallet figure.
    /// </summary>
    public static readonly Recipe Garden = Compose(
        new Score(0.27, 8, "C Am F C C Am G G  F C Am G C F G C", Key: 5),
        """
        EGA-G-E- | A-c-A--- | c-dcA-c- | G-----.. | EGA-G-c- | e-d-c-A- | G-A-d-ed | d-----..
        c-A-c-d- | e-g-e-c- | A-c-e-c- | d---G--- | EGA-G-e- | d-c-A-c- | d-G-A-d- | c-----..
        """,
        Pipe,
        Tine,
        score => [score.Backing("1.535.3.", Mallet) * 0.4, Bass(score, "1-------")]
    );

    /// <summary>On tiptoe between the stalls.</summary>
    public static readonly Recipe HalloweenMarket = Compose(
        new Score(0.24, 8, "Am Am Dm Am C G Am Am  Am Am Dm Am C G Am Am", Key: -2),
        """
        A..Ac.A. | e.d.c.A. | d..dA.d. | e---.... | g..ge.c. | d..dG.d. | c.A.G.E. | A---....
        a..ae.a. | g.e.d.c. | d.A.d.e. | c-A-.... | G.c.e.g. | d.G.A.G. | A.E.G.E. | A---....
        """,
        (hz, seconds) => Pizzicato(hz, seconds) + Mallet(hz, seconds) * 0.5,
        Tine,
        score =>
            [
                score.Backing("1...5...", Squeezebox, -1) * 0.35,
                score.Backing("..x...x.", Organ) * 0.12,
                score.Beat("........|.....xxX", Click(900)) * 0.25,
            ]
    );

    /// <summary>
    /// Plays the figure on plucked notes in the low register at 0.45, so that the balance of the
    /// bass is set in one place for the themes and the toys. The result is an ordinary recipe and
    /// can be scaled again by the caller, as the disco tunes do with 1.5, which gives 0.675.
    /// </summary>
    internal static Recipe Bass(Score score, string figure) => score.Backing(figure, Pizzicato, -1) * 0.45;

    /// <summary>A child may stay for an hour, so the tune passes to a second, softer instrument before it repeats.</summary>
    private static Recipe Compose(
        Score score,
        string melody,
        Instrument first,
        Instrument second,
        Func<Score, Recipe[]> parts,
        double quietness = 10
    )
    {
        Recipe backing = Recipe.Series(0, parts(score));
        // The factors multiply: in the second verse the melody is at 0.8 * 0.8 = 0.64 and the
        // accompaniment at 0.8 of the first verse. Quieter comes last and lowers both verses
        // alike, so quietness changes the level of a theme without touching the balance inside it.
        return score
            .Verses(score.Melody(melody, first) + backing, (score.Melody(melody, second) * 0.8 + backing) * 0.8)
            .Quieter(quietness);
    }
}
