using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

/// <summary>What every request for a new player says about the game and the device.</summary>
public static class NewPlayerBody
{
    /// <summary>The longest name that the services take. Every field for a name must have room for it.</summary>
    public const int LongestName = 40;

    public static BrindlePlayerCreateBody ForThisDevice()
    {
        var shell = Controller;
        var offset = Clock.Calendar.GetLocalNow().Offset;
        return new()
        {
            level = 1,
            os_version = Device.SystemDescription,
            game = shell.GetBrindleSettings().BrindleGameName,
            device_id = shell.DeviceId(),
            device_model = Device.Model,
            time_zone = Maths.RoundToInt((float)offset.TotalHours).AsText(),
            sdk_version = BrindleSettings.VERSION,
        };
    }
}
