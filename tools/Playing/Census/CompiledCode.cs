/*
 * Scans the IL of loaded assemblies for the fields, types and texts that their methods refer to.
 * TokensIn walks one method's bytes and yields the metadata tokens of the chosen instructions,
 * MembersNamedIn resolves them to members, and the public queries filter the results. Queries that
 * take a type filter apply it to the outermost type, so the code of nested types is included. A
 * member that is reached by its name through reflection does not show up.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Marrowvale.Playing;

/// <summary>Reads the compiled game for what it makes and sets by itself, without content.</summary>
internal static class CompiledCode
{
    /// <summary>
    /// DeclaredOnly keeps an inherited method from being read again for each derived type.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.DeclaredOnly
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.Instance
        | BindingFlags.Static;

    /// <summary>
    /// The key is the signed 16-bit value, so a two-byte instruction such as FE 01 (ceq) has a
    /// negative key.
    /// </summary>
    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes)
        .GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    public static Type[] Types { get; } =
    [.. typeof(App).Assembly.GetTypes(), .. typeof(BrindleSetupController).Assembly.GetTypes()];

    /// <summary>The fields that some method assigns. Initialisers do not count.</summary>
    public static HashSet<(Module, int)> FieldsSet() =>
        [
            .. Types
                .SelectMany(type => type.GetMethods(Own))
                .SelectMany(method => MembersNamedIn(method, code => code == OpCodes.Stfld))
                .Select(KeyOf),
        ];

    /// <summary>
    /// A token is unique only within its module, so it takes both to identify a member.
    /// </summary>
    public static (Module, int) KeyOf(MemberInfo member) => (member.Module, member.MetadataToken);

    /// <summary>The types that some types' code gives to "typeof" or to a "new()" parameter.</summary>
    public static IEnumerable<Type> TypesMade(Func<Type, bool> by) =>
        MethodsOf([.. Types.Where(type => by(Outermost(type)))])
            .SelectMany(method =>
                MembersNamedIn(method, code => code.OperandType is OperandType.InlineMethod or OperandType.InlineTok)
            )
            .SelectMany(member =>
                member switch
                {
                    Type type => [type],
                    MethodInfo { IsGenericMethod: true } called => called
                        .GetGenericArguments()
                        .Zip(called.GetGenericMethodDefinition().GetGenericArguments())
                        .Where(argument => CanBeMade(argument.Second))
                        .Select(argument => argument.First),
                    _ => [],
                }
            );

    /// <summary>Every text that is written out in the methods of the game and of its content.</summary>
    public static IEnumerable<string> Literals() =>
        MethodsOf([.. Types, .. typeof(GameContent).Assembly.GetTypes()])
            .SelectMany(method => TokensIn(method, code => code == OpCodes.Ldstr).Select(method.Module.ResolveString))
            .Distinct();

    /// <summary>The types whose static methods or inner types some types' code calls.</summary>
    public static IEnumerable<Type> TypesCalled(Func<Type, bool> by) =>
        MethodsOf([.. Types.Where(type => by(Outermost(type)))])
            .SelectMany(method => MembersNamedIn(method, code => code.OperandType is OperandType.InlineMethod))
            .OfType<MethodBase>()
            .Where(called => called.IsStatic || called.DeclaringType!.IsNested)
            .Select(called => Outermost(called.DeclaringType!));

    /// <summary>The written class to which a closure or an iterator belongs.</summary>
    private static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    /// <summary>
    /// Static and non-public constructors are included, so the code of field initialisers is read
    /// here too.
    /// </summary>
    private static IEnumerable<MethodBase> MethodsOf(Type[] types) =>
        types.SelectMany(type => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)));

    /// <summary>
    /// The flag is set by a new() constraint, and by a struct constraint as well.
    /// </summary>
    private static bool CanBeMade(Type parameter) =>
        parameter.GenericParameterAttributes.HasFlag(GenericParameterAttributes.DefaultConstructorConstraint);

    /// <summary>
    /// Tokens in generic code can refer to type parameters, which resolve only with the generic
    /// arguments at hand. Constructors have none of their own, hence the null.
    /// </summary>
    private static IEnumerable<MemberInfo> MembersNamedIn(MethodBase method, Predicate<OpCode> by) =>
        TokensIn(method, by)
            .Select(token =>
                method.Module.ResolveMember(
                    token,
                    method.DeclaringType!.GetGenericArguments(),
                    method.IsGenericMethod ? method.GetGenericArguments() : null
                )!
            );

    private static IEnumerable<int> TokensIn(MethodBase method, Predicate<OpCode> by)
    {
        // Abstract and extern methods have no IL body and yield nothing.
        var body = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < body.Length; )
        {
            // FE starts a two-byte opcode, so FE 01 is joined into one key, while 7D (stfld) is
            // looked up as it is.
            var code = Codes[body[at] == OpCodes.Prefix1.Value ? (short)(body[at] << 8 | body[at + 1]) : body[at]];
            at += code.Size;
            if (by(code))
            {
                // This reads a four-byte token, so the predicate must pick only instructions that
                // carry one.
                yield return BitConverter.ToInt32(body, at);
            }
            // Each operand must be skipped by its exact size, or its bytes would be read as
            // opcodes. A switch has a four-byte count and then four bytes for each target, so 3
            // targets take 4 + 4 * 3 = 16 bytes.
            at += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(body, at),
                _ => 4,
            };
        }
    }
}
