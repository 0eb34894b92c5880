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
