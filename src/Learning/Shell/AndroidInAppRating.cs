namespace Marrowvale.Learning.Shell;

/// <summary>The rule for asking for a store review: after enough sessions, and never again once it is done.</summary>
public sealed class AndroidInAppRating
{
    /// <summary>A number from the rating section of the server's texts; 0 when that has not come.</summary>
    public static int Setting(string key)
    {
        try
        {
            return Facade.GetIntValueFromDynamicJson(
                BrindleDynamicJsonKeys.Generic_Type,
                BrindleDynamicJsonKeys.Rating_Subtype,
                key
            );
        }
        catch (Exception failure) when (failure is InvalidOperationException or FormatException)
        {
            return 0;
        }
    }

    public void SetAndroidSessionCount() =>
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.ANDROID_SESSION_COUNT, GetAndroidSessionCount() + 1);

    public int GetAndroidSessionCount() => BrindlePlayerPrefs.GetIntPrefs(BrindlePlayerPrefs.ANDROID_SESSION_COUNT);

    public void AndroidRatingReviewDone() =>
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.ANDROID_REVIEW_DONE, BrindlePlayerPrefs.DONE);

    public bool CanShowRatingPopUp()
    {
        EngineLog.Info("AndroidInAppRating :: CanShowRatingPopUp ");
        if (BrindlePlayerPrefs.HasKey(BrindlePlayerPrefs.ANDROID_REVIEW_DONE))
        {
            return false;
        }

        var least = Setting(BrindleDynamicJsonKeys.Generic_Rating_minsession);
        var count = GetAndroidSessionCount();
        EngineLog.Info($"MinSession{least}/Current Session{count}");
        if (count < least)
        {
            EngineLog.Info("AndroidInAppRating :: CanShowRatingPopUp  false");
        }

        return count >= least;
    }
}
