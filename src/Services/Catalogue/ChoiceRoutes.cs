/*
 * Answers the lists a family picks from, each built afresh from a small fixed array or from
 * Language.All and the texts of the caller's language. AddTo binds one route to each list, and the
 * other methods turn a Call into the objects of the reply. Text keys and picture names are put
 * together from the array entries, so an entry, its texts and its drawing have to change together.
 */
using System.Text.Json;
using Marrowvale.Services.Players;
using Marrowvale.Services.Progress;
using Marrowvale.Services.Questions;
using static Marrowvale.Services.Hosting.Router;

namespace Marrowvale.Services.Catalogue;

/// <summary>The lists that a family chooses from: ages and grades, interests, subjects and languages.</summary>
internal static class ChoiceRoutes
{
    /// <summary>
    /// Has to be one of Ages, or no grade is marked as the default.
    /// </summary>
    private const int DefaultAge = 4;
    /// <summary>
    /// The age of grade 0; the ages below it share the preschool grade.
    /// </summary>
    private const int FirstSchoolAge = 5;

    /// <summary>
    /// The order matters, since ids are positions plus one: age 3 gets id 1 and age 10 gets id 8.
    /// An age put in the middle would shift the ids after it.
    /// </summary>
    private static readonly int[] Ages = [3, 4, 5, 6, 7, 8, 9, 10];
    /// <summary>
    /// Each name is also part of a text key and a picture name: "sea" needs the text Interest_sea
    /// and the picture interest-sea. The first name is the default interest.
    /// </summary>
    private static readonly string[] InterestNames = ["animals", "dragons", "sea", "space", "music", "food"];

    public static void AddTo(Router router)
    {
        router.Open($"GET {ProductService}/v1/age", _ => new { age = Ages.Select(age => Invariant($"{age}")) });
        router.Open($"GET {ProductService}/v1/grade", Grades);
        router.Open($"GET {ProductService}/v1/interest", Interests);
        router.Open($"GET {ProductService}/v1/subject", Subjects);
        router.Open($"GET {UserService}/language", Flags);
    }

    private static object Grades(Call call) =>
        Ages.Select(
            (age, index) =>
            {
                // Age 4 gives the preschool grade, age 5 gives 0 and age 10 gives 5, and each
                // result needs a text such as Grade_5.
                var grade = age < FirstSchoolAge ? Curriculum.PreschoolGrade : age - FirstSchoolAge;
                return new
                {
                    Id = index + 1,
                    Grade = grade,
                    Language = call.Language.Code,
                    LocalisedText = call.Language[Invariant($"Grade_{grade}")],
                    AgeText = Invariant($"{age}"),
                    Default = age == DefaultAge,
                };
            }
        );

    /// <summary>
    /// NameJson is a string that itself holds JSON, mapping each language code to the name, while
    /// DisplayName carries only the caller's language.
    /// </summary>
    private static object Interests(Call call) =>
        InterestNames.Select(
            (name, index) =>
                new
                {
                    Id = index + 1,
                    Name = name,
                    PictureUrl = Pictures.Address(call, $"interest-{name}"),
                    NameJson = JsonSerializer.Serialize(
                        Language.All.ToDictionary(each => each.Code, each => each[$"Interest_{name}"])
                    ),
                    IsActive = 1,
                    DisplayName = call.Language[$"Interest_{name}"],
                    Language = call.Language.Code,
                    InterestID = index + 1,
                    DefaultInterest = index == 0,
                }
        );

    /// <summary>Maths comes first, because onboarding ticks the first subject.</summary>
    private static object Subjects(Call call) =>
        new[] { Player.Maths, Player.Preschool }.Select(
            (subject, index) =>
                new
                {
                    Id = index + 1,
                    SubjectName = call.Language[$"Subject_{subject}"],
                    SubjectImageUrl = Pictures.Address(call, $"subject-{subject}"),
                    Language = call.Language.Code,
                    Identifier = subject,
                    SubSubjectList = subject == Player.Preschool ? TracingSet.All.Select(set => set.Name) : [],
                }
        );

    /// <summary>
    /// The id comes from the language's column and not from its place in this list, and the default
    /// is English whatever language the caller uses.
    /// </summary>
    private static object Flags(Call call) =>
        Language.All.Select(language => new
        {
            ID = language.Column + 1,
            language.Code,
            Language = language.Name,
            Default = language == Language.English ? 1 : 0,
            IsActive = 1,
            flagURL = Pictures.Address(call, $"flag-{language.Code}"),
            VideoUrl = "",
            Version = 1,
        });
}
