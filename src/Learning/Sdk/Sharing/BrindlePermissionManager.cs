namespace Marrowvale.Learning.Sdk;

/// <summary>Checks and asks for Android permissions through the publisher's plug-in.</summary>
public static class BrindlePermissionManager
{
    private static object? m_Activity;
    private static BrindlePermissions? m_PermissionService;

    /// <summary>The screen over which a phone would ask. A desktop has none, so it is only a token.</summary>
    public static object GetActivity() => m_Activity ??= new object();

    public static BrindlePermissions GetPermissionsService() => m_PermissionService ??= new BrindlePermissions();

    public static bool IsPermissionGranted(string permissionName) =>
        GetPermissionsService().IsPermissionGranted(GetActivity(), permissionName);

    public static void RequestPermission(string permissionName, BrindlePermissionCallback callback) =>
        RequestPermission([permissionName], callback);

    public static void RequestPermission(string[] permissionNames, BrindlePermissionCallback callback) =>
        GetPermissionsService().RequestPermissionAsync(GetActivity(), permissionNames, callback);
}
