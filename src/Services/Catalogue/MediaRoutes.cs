/*
 * Serves pictures, films and voice files out of the embedded assets, and answers the two requests
 * that tell the game where to find them. AddTo goes through the assets once and opens a route for
 * each file, while the bytes are read only when a request arrives. Bundle and Videos return
 * addresses under /media, which have to match the names registered there.
 */
using Marrowvale.Services.Players;
using static Marrowvale.Services.Hosting.Router;

namespace Marrowvale.Services.Catalogue;

/// <summary>Pictures, films and voices: the answers that name them, and the downloads themselves.</summary>
internal static class MediaRoutes
{
    /// <summary>
    /// An asset is served under its own name only if it has one of these endings. Of the drawings
    /// that is the shared library; the others go out as PNG files.
    /// </summary>
    private static readonly (string Ending, string ContentType)[] Downloads =
    [
        (".mp4", "video/mp4"),
        (".ogg", "audio/ogg"),
        (".bundle", "application/octet-stream"),
        (".css", "text/css"),
        (".js", "text/javascript"),
        (Pictures.Library, "image/svg+xml"),
    ];

    public static void AddTo(Router router)
    {
        router.Open($"POST {ProductService}/v1/asset/bundle", Bundle);
        router.Family($"POST {ProductService}/v1/videos", (call, _) => Videos(call));
        foreach (var name in Pictures.Names)
        {
            // The names come from the SVG drawings but the bytes from the PNG beside each, so a
            // drawing without its PNG fails only when it is requested.
            router.Open($"GET /media/{name}.png", _ => new Reply("image/png", Pictures.Png(name)));
        }
        foreach (var (ending, contentType) in Downloads)
        {
            foreach (var file in Assets.EndingIn(ending))
            {
                // Each pass of the loops has its own file and contentType, so the handlers can
                // keep them for later.
                router.Open($"GET /media/{file}", _ => new Reply(contentType, Assets.Bytes(file)));
            }
        }
    }

    /// <summary>One bundle holds every language; the clips' names tell them apart.</summary>
    private static object Bundle(Call call) =>
        new
        {
            Id = 1,
            FileURL = $"{call.Root}/media/{Speech.VoiceOverBundle}",
            Orientation = "landscape",
            EventType = "sounds",
            OSType = "android",
            Version = 1,
            Language = Language.Of(call.Text("locale")).Code,
            Grade = call.Number("grade", 0),
            Subject = Player.SubjectOf(call.Text("subject")),
        };

    /// <summary>
    /// Only chunk 0 is addressed, with the number of chunks beside it. For three boats the length
    /// is 2 + 3 * 2 + 4 = 12 seconds, which makes 2 chunks of 6 seconds.
    /// </summary>
    private static object Videos(Call call)
    {
        call.RequireJson();
        var language = call.Language;
        return new
        {
            page = new
            {
                prevUrl = "",
                nextUrl = "",
                totalCount = Film.All.Count,
            },
            video = Film.All.Select(film => new
            {
                film.Id,
                VideoURL = $"{call.Root}/media/{film.ChunkFile(language.Code, 0)}",
                VideoThumbnailURL = Pictures.Address(call, $"thumbnail-{film.Name}"),
                VideoTitle = film.Title(language.Code),
                NoOfVideoChunks = film.Chunks,
                VideoLength = film.Seconds,
                Description = language.Format("Film_Description", film.Count),
            }),
        };
    }
}
