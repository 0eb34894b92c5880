namespace Marrowvale.Game.Foundation;

/// <summary>What the code-driven players do to the clip player under them.</summary>
internal static class DrivenClips
{
    private const float StillPose = 0.0001f;

    /// <summary>Switches the player on with its default clip standing still, for code to set the time.</summary>
    public static ClipPlayback? TakeOverDefaultClip(this ClipPlayer player)
    {
        player.Enabled = true;
        player.DefaultPlayback?.Speed = 0;
        player.Play();
        return player.DefaultPlayback;
    }

    /// <summary>Switches the player off. It is sampled first, in case its time was set after this frame's pose.</summary>
    public static void Rest(this ClipPlayer player)
    {
        player.Sample();
        player.Enabled = false;
    }

    /// <summary>Fades to a fresh copy of a clip, so that a clip can also fade into itself.</summary>
    public static void FadeToCopy(
        this ClipPlayer player,
        List<MotionClip> copies,
        MotionClip source,
        string name,
        float seconds
    )
    {
        if (!player.Enabled)
        {
            player.ResumeNewest(copies);
        }
        if (!player.Node.IsActive)
        {
            player.RemoveCopies(copies, keep: 0);
        }
        var copy = source.Copy(name);
        copy.Name = FormattableString.Invariant($"{name}{copy.GetHashCode()}");
        copies.Add(copy);
        player.AddClip(copy);
        player.CrossFade(copy.Name, seconds);
    }

    public static void ResumeNewest(this ClipPlayer player, List<MotionClip> copies)
    {
        player.Enabled = true;
        if (copies.Count > 0)
        {
            player.Stop();
            player.Play(copies[^1].Name);
        }
    }

    public static void RemoveCopies(this ClipPlayer player, List<MotionClip> copies, int keep)
    {
        while (copies.Count > keep)
        {
            player.RemoveClip(copies[0].Name);
            copies.RemoveAt(0);
        }
    }

    /// <summary>Drops each older copy once it has faded out, and rests the player if a still pose is all that is left.</summary>
    public static IEnumerator DropFadedCopies(this ClipPlayer player, List<MotionClip> copies)
    {
        while (true)
        {
            for (var i = copies.Count - 2; i >= 0; i--)
            {
                if (!player.IsPlaying(copies[i].Name))
                {
                    player.RemoveClip(copies[i].Name);
                    copies.RemoveAt(i);
                }
            }
            if (copies.Count <= 1)
            {
                break;
            }
            yield return null;
        }
        if (copies is [{ Length: < StillPose } pose])
        {
            // At full weight: with nothing left to fade from, its own fade may not even have begun.
            player.Play(pose.Name);
            player.Rest();
        }
    }
}
