/*
 * Composes the tunes that toys play, as loops of a single melody with its accompaniment. Compose
 * builds the melody on a score, adds the parts that a function writes for the same score, loops
 * them as one and sets the level. Disco goes through Compose with a fixed band, so the disco tunes
 * differ only in score and melody. At a quietness of 2 a tune lies 8 decibels above a theme at its
 * default of 10.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;

namespace Marrowvale.Content.Sounds;

/// <summary>The tunes that toys play: the harpsichord, the disco ball and the building kits.</summary>
[ProcessWide]
internal static class ToyTunes
{
    // The tunes are well above the island's own music, which goes on underneath.
    private const double Quietness = 2;

    /// <summary>
    /// Lead and accompaniment are both Quill, the second in a lower register and at 0.6, like the
    /// two hands of one player. A loop is sixteen bars of 6 steps at 0.22, or 21.12 seconds.
    /// </summary>
    public static readonly Recipe Minuet = Compose(
        new Score(0.22, 6, "C F G C Am Dm G G  C F G Am F G C C"),
        """
        e-cdef | a-f-c- | defgd- | e-c-G- | ABcde- | f-d-A- | Bcdcde | d---G-
        e-cdeg | a-fga- | g-dcB- | c-A-E- | FAcfed | BdgfdB | c-G-E- | c---..
        """,
        Quill,
        score => [score.Backing("1-5-3-", Quill, -1) * 0.6],
        Quietness
    );

    /// <summary>
    /// The left hand strikes on all eight steps, so it is held at 0.5, lower than in the minuet,
    /// where it has three notes to the bar.
    /// </summary>
    public static readonly Recipe Gavotte = Compose(
        new Score(0.19, 8, "C G Am Em F C Dm G  C G Am Em F C G C"),
        """
        g-e-cdec | d-B-G--- | e-c-ABcA | B-G-E--- | FGABc-A- | G-c-e-c- | defed-A- | B-d-g---
        g-efg-c- | d-Bcd-G- | c-ABc-e- | g-e-B--- | A-c-f-a- | gfedc-e- | d-G-ABcd | c---....
        """,
        Quill,
        score => [score.Backing("15351535", Quill, -1) * 0.5],
        Quietness
    );

    public static readonly Recipe DiscoHop = Disco(
        new Score(0.25, 8, "C Am F G C Am F G  F G C Am F G C C"),
        """
        e.eg.e.c | e-c-A-.. | f.fa.f.c | d-B-G-.. | e.eg.e.c | a-e-c-.. | f.e.c.A. | B-d-g-..
        a.a.f-c- | g.g.d-B- | e.g.e.c. | A-c-e-.. | f.fa.f.c | d.dg.d.B | c-e-g-e- | c---....
        """
    );

    public static readonly Recipe DiscoTwirl = Disco(
        new Score(0.235, 8, "F G C C F G Am Am  Dm G C Am F G C C", Key: 2),
        """
        Acf-Acf- | Bdg-Bdg- | e--c--G- | c.d.e-.. | Acf-a-f- | g--d--B- | c--A--E- | A.B.c-..
        d.f.a-f- | d.B.G-B- | ceg-ceg- | a--e--c- | A.c.f.a. | g.d.B.d. | c--e--g- | c---....
        """
    );

    /// <summary>
    /// The slowest of the disco tunes: a bar takes 2.24 seconds against 2 for DiscoHop and 1.88 for
    /// DiscoTwirl. The drums follow, since they are written in steps of the score.
    /// </summary>
    public static readonly Recipe DiscoSway = Disco(
        new Score(0.28, 8, "C Em F G C Em F G  Am Em F C F G C C", Key: -2),
        """
        G--c--e- | g---e-B- | A--c--f- | d-----.. | G--c--e- | g---b-g- | a--f--c- | d-----..
        e-c-A-c- | B-G-E-G- | A-c-f-a- | g---e--- | f--c--A- | B--d--g- | e--d--c- | c-----..
        """
    );

    /// <summary>
    /// The chords change only every second bar, and the melody has to follow them in pairs. Its
    /// quietness of 6 puts it 4 decibels below the other toys.
    /// </summary>
    public static readonly Recipe Workshop = Compose(
        new Score(0.2, 8, "C C G G G G C C  F F C C G G C C"),
        """
        c.G.c.e. | g.e.c... | B.G.B.d. | g.d.B... | d.de.d.B | G.A.B... | c.e.g.e. | c...G...
        A.c.f.c. | a.f.c.A. | G.c.e.c. | g.e.c.G. | d.dd.B.G | A.B.d.B. | c.G.E.G. | c.......
        """,
        Mallet,
        score =>
            [
                Themes.Bass(score, "1...5..."),
                score.Backing("..x...x.", Lute) * 0.2,
                score.Beat("X.x.X.xx", Click(820)) * 0.25,
            ],
        quietness: 6
    );

    /// <summary>
    /// Kick falls on the odd steps and shaker on the even ones, with the snare joining the kick on
    /// 3 and 7. The figures are eight steps long, so a score passed in needs 8 steps to the bar.
    /// </summary>
    private static Recipe Disco(Score frame, string melody) =>
        Compose(
            frame,
            melody,
            Organ,
            score =>
                [
                    Themes.Bass(score, "18181818") * 1.5,
                    score.Backing(".x...x.x", Lute) * 0.3,
                    score.Beat("X.X.X.X.", Kick(90)) * 0.5,
                    score.Beat("..X...X.", Snare(210)) * 0.35,
                    score.Beat(".X.X.X.X", Shake()) * 0.25,
                ],
            Quietness
        );

    /// <summary>
    /// The melody and the parts go into one Loop call as equal layers, so their balance comes from
    /// the factors in the parts function. Quieter acts on the finished loop and leaves that balance
    /// alone.
    /// </summary>
    private static Recipe Compose(
        Score score,
        string melody,
        Instrument lead,
        Func<Score, Recipe[]> parts,
        double quietness
    ) => score.Loop([score.Melody(melody, lead), .. parts(score)]).Quieter(quietness);
}
