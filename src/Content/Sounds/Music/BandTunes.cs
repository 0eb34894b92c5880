/*
 * Writes out the parts for three bands, each on a shared Score that fixes step length, steps per
 * bar and chords. Score.Melody turns written notes into sound, Score.Backing follows the chords
 * with a figure, and Score.Beat places drum hits. Lead or Support then makes the loop and sets its
 * level. Parts on the same score have the same speed and harmony, which is what lets them be
 * started in any combination.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>
/// The parts that characters play on instruments. Those of one band share a score, so any of them fit together.
/// </summary>
[ProcessWide]
internal static class BandTunes
{
    /// <summary>
    /// The scores must stay above the recipes, because static fields are initialised from top to
    /// bottom and a recipe placed earlier would find null. Sixteen bars of 6 steps at 0.21 make
    /// 20.16 seconds. A change of step or chords here reaches the whole band.
    /// </summary>
    private static readonly Score Jig = new(0.21, 6, "C C G G Am F G G  C C F C F G C C");
    private static readonly Score Air = new(0.22, 8, "C C Am Am C C G G  C C Am Am C G C C");
    private static readonly Score Rock = new(0.23, 8, "C C F G C Am F G  F G C Am F G C C");

    public static readonly Recipe Recorder = Lead(
        Jig,
        """
        c-de-c | g--e-- | d-ed-B | G--B-- | A-Bc-e | f-ec-A | B-cd-B | G---..
        c-de-c | g-ag-e | f-ac-f | e--c-- | A-cf-c | d-BG-B | c--e-- | c---..
        """,
        Pipe
    );

    /// <summary>
    /// The melody lies over a drone, one low note held through the bar at 0.45 of its strength.
    /// </summary>
    public static readonly Recipe Bagpipes = Support(
        Jig,
        Jig.Melody(
            """
            E--G-- | c-GE-G | B--G-- | D-GB-G | E--A-- | A--F-- | G--D-G | B--d-B
            G--E-- | E-Gc-- | A--F-A | G--E-- | F--A-- | B-GD-G | E--G-- | E---..
            """,
            Squeezebox
        ),
        Jig.Backing("1-----", Squeezebox, -1) * 0.45
    );

    /// <summary>
    /// A figure of two bars, divided by the upright stroke, goes eight times into the sixteen bars.
    /// Figures with an odd number of bars would be cut off at the loop.
    /// </summary>
    public static readonly Recipe Xylophone = Support(Jig, Jig.Backing("8.535.|135853", Mallet, 1));
    public static readonly Recipe PickedLute = Support(Jig, Jig.Backing("158358|153585", Lute));
    public static readonly Recipe StrummedLute = Support(
        Jig,
        Jig.Backing("..xx.x", Lute) * 0.6,
        Jig.Backing("1--5--", Lute, -1)
    );
    public static readonly Recipe Viol = Support(Jig, Jig.Backing("1--5--|8-53--", Strings));
    /// <summary>
    /// The lambda ignores the written length, so the wood knocks for 0.2 on short and long notes
    /// alike.
    /// </summary>
    public static readonly Recipe WoodenBells = Support(Jig, Jig.Backing("1.58.5|1558.8", (hz, _) => Wood(hz, 0.2), 1));

    public static readonly Recipe Tambourine = Support(
        Jig,
        Jig.Beat("X.xX.x|X.xXxx", SleighBells()),
        Jig.Beat("X..x..", Drum(196, 0.16))
    );

    public static readonly Recipe ShepherdsPipe = Lead(
        Air,
        """
        c-e-g--- | a-g-e--- | e-dcA--- | c-A----- | G-c-e-g- | e-d-c-e- | d---G-A- | d-----..
        g-a-g-e- | c-d-e--- | a-g-e-c- | A-c-e--- | g-e-c-G- | A-d-G-d- | e-d-c--- | c-----..
        """,
        Pipe
    );

    /// <summary>
    /// Notes start 5 percent flat and slide up: 400 begins at 380. Legato is not applied here, so
    /// neighbouring notes join without a breath.
    /// </summary>
    public static readonly Recipe CharmersFlute = Lead(
        Air,
        """
        EGE-C-EG | c---GAG- | A---EGE- | A-E-CDE- | EGE-G-c- | G---EGE- | GAG-D--- | G-AGD-..
        c---cdc- | GAG-C-E- | A---cdcA | E---A-GE | G---EGE- | D-GAD-G- | G---EGE- | C-----..
        """,
        (hz, seconds) => Reed([hz * 0.95, hz, hz, hz, hz, hz], seconds).Flutter(5, 0.25)
    );

    public static readonly Recipe LeadGuitar = Lead(
        Rock,
        """
        G.c.e-dc | e-g-e-.. | f.f.c-A- | B-d-G-.. | G.c.e-dc | e-a-e-c- | A.c.f-ed | d-----..
        a-a-f.c. | g-g-d.B. | e.g.e-c- | A-c-e-.. | f.f.a-f- | d.d.g-d- | e-dce-G- | c-----..
        """,
        Quill
    );

    public static readonly Recipe RhythmGuitar = Support(Rock, Rock.Backing("x-xx.xx.", Lute));
    public static readonly Recipe Bass = Support(Rock, Rock.Backing("1.115.1.|1.113.5.", Lute, -1));
    public static readonly Recipe Keys = Support(Rock, Rock.Backing("x--x--..|.x.x-358", Organ, 1));

    /// <summary>
    /// The two drums never strike together. In the first bar the high one has steps 1, 3, 6 and 7
    /// and the low one 4 and 8; in the second they have 1, 3, 5, 6 and 4, 7, 8.
    /// </summary>
    public static readonly Recipe Bongos = Support(
        Rock,
        Rock.Beat("X.x..xX.|X.x.xx..", Drum(392, 0.14)),
        Rock.Beat("...X...x|...X..XX", Drum(262, 0.2))
    );

    /// <summary>
    /// The snare's figure is four bars long, three plain and one with a fill, so the fill closes
    /// every fourth bar while kick and cymbal repeat bar by bar.
    /// </summary>
    public static readonly Recipe Drums = Support(
        Rock,
        Rock.Beat("X...XX..", Kick(90)),
        Rock.Beat("..X...X.|..X...X.|..X...X.|..X..xXX", Snare(200)) * 0.8,
        Rock.Beat("XxXxXxXx", Cymbal(0.12)) * 0.3
    );

    /// <summary>
    /// Lowered by 2 decibels where Support takes 4, so a melody stands 2 decibels above an
    /// accompanying part when they play together.
    /// </summary>
    private static Recipe Lead(Score score, string melody, Instrument instrument) =>
        score.Loop(score.Melody(melody, instrument)).Quieter(2);

    private static Recipe Support(Score score, params Recipe[] parts) => score.Loop(parts).Quieter(4);
}
