namespace Marrowvale.Learning.Sdk;

/// <summary>Turns the user's answer to a permission request into one of three events.</summary>
public sealed class BrindlePermissionCallback(
    Action<string>? onGrantedCallback,
    Action<string>? onDeniedCallback,
    Action<string>? onDeniedAndDontAskAgainCallback
) : BrindlePermissions.IPermissionRequestResult2
{
    public event Action<string>? OnPermissionGrantedAction = onGrantedCallback;
    public event Action<string>? OnPermissionDeniedAction = onDeniedCallback;
    public event Action<string>? OnPermissionDeniedAndDontAskAgainAction = onDeniedAndDontAskAgainCallback;

    public void OnPermissionGranted(string permissionName)
    {
        EngineLog.Info($"Permission {permissionName} GRANTED");
        OnPermissionGrantedAction?.Invoke(permissionName);
    }

    public void OnPermissionDenied(string permissionName)
    {
        EngineLog.Info($"Permission {permissionName} DENIED!");
        OnPermissionDeniedAction?.Invoke(permissionName);
    }

    public void OnPermissionDeniedAndDontAskAgain(string permissionName)
    {
        EngineLog.Info($"Permission {permissionName} DENIED and 'Dont ask again' was selected!");
        (OnPermissionDeniedAndDontAskAgainAction ?? OnPermissionDeniedAction)?.Invoke(permissionName);
    }
}

/// <summary>
/// Stands in for the publisher's Android permission plug-in. Storage is the one permission that it knows.
/// </summary>
public sealed class BrindlePermissions
{
    public const string WriteExternalStorage = "android.permission.WRITE_EXTERNAL_STORAGE";

    /// <summary>Hears the user's answer, once for each permission.</summary>
    public interface IPermissionRequestResult2
    {
        void OnPermissionGranted(string permissionName);
        void OnPermissionDenied(string permissionName);
        void OnPermissionDeniedAndDontAskAgain(string permissionName);
    }

    public bool IsPermissionGranted(object activity, string permissionName) =>
        permissionName == WriteExternalStorage && Device.StoragePermission == PermissionAnswer.Granted;

    public void RequestPermissionAsync(object activity, string[] permissionNames, IPermissionRequestResult2 callback) =>
        Device.RequestStoragePermission(answer =>
        {
            foreach (var name in permissionNames)
            {
                Action<string> tell = (name, answer) switch
                {
                    (WriteExternalStorage, PermissionAnswer.Granted) => callback.OnPermissionGranted,
                    (WriteExternalStorage, PermissionAnswer.DeniedForGood) =>
                        callback.OnPermissionDeniedAndDontAskAgain,
                    _ => callback.OnPermissionDenied,
                };
                tell(name);
            }
        });
}
