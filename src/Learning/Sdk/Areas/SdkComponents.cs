/*
 * Calls CreateInstance on nine client components in turn with the same caller, the facade
 * BrindleDLLManager first, so an exception from one leaves those after it uncreated.
 */
namespace Marrowvale.Learning.Sdk;

/// <summary>Brings the publisher's client to life on the learning shell's node.</summary>
public static class SdkComponents
{
    public static void CreateAll(Component caller)
    {
        BrindleDLLManager.CreateInstance(caller);
        PlayerInterface.CreateInstance(caller);
        QuestionInterface.CreateInstance(caller);
        SetupInterface.CreateInstance(caller);
        StatisticInterface.CreateInstance(caller);
        UserInterface.CreateInstance(caller);
        BrindleFileSystem.CreateInstance(caller);
        TokenInterface.CreateInstance(caller);
        BrindleAndroidAppsGroup.CreateInstance(caller);
    }
}
