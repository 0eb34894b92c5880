namespace Marrowvale.Learning.Sdk;

/// <summary>Starts the legacy requests that link a teacher's account to a classroom.</summary>
public sealed class GoogleClassroomManager : AManager<GoogleClassroomManager>
{
    public WebCall GetGoogleClassroomCourses(string deviceId, string userId) =>
        LegacyPost(Versioned("google/getcourses"), new() { ["deviceId"] = deviceId, ["userId"] = userId });

    public WebCall GetGoogleClassroomStudents(string deviceId, string courseId, string userId) =>
        LegacyPost(
            Versioned("google/getstudents"),
            new()
            {
                ["deviceId"] = deviceId,
                ["userId"] = userId,
                ["courseId"] = courseId,
            }
        );

    public WebCall GetGoogleClassroomStudentStats(string studentId) =>
        LegacyPost(Versioned("google/getstat"), new() { ["playerId"] = studentId });

    public WebCall MakeGoogleClassroomAnnouncement(
        string deviceId,
        string courseId,
        string title,
        string text,
        string userId
    ) =>
        LegacyPost(
            Versioned("google/makeannouncement"),
            new()
            {
                ["deviceId"] = deviceId,
                ["userId"] = userId,
                ["courseId"] = courseId,
                ["Title"] = title,
                ["Text"] = text,
            }
        );
}

/// <summary>The classroom area's component, which offers no operations of its own.</summary>
public sealed class GoogleClassroomInterface : ComponentInterface<GoogleClassroomInterface>;
