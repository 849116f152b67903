/*
 * Reads the compiled app and its debug symbols to find methods that refer to something in a folder
 * on a higher floor. The test first maps the tokens of methods and types to source files, then
 * NamedBy lists what each method's signature and instructions refer to, and FloorOf compares the
 * folders. The folders found must match the list of floors exactly, so a new folder has to be
 * entered there.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Text.RegularExpressions;

namespace Vantoq.App.Tests;

/// <summary>The areas of the program stand on three floors, and nothing names what stands above it.</summary>
public sealed partial class FloorTests
{
    /// <summary>
    /// The lowest floor comes first, and the index is the height. Folders on the same floor may
    /// name each other.
    /// </summary>
    static readonly string[][] floors =
    [
        ["Net", "Text", "Ui"],
        ["Answers", "Pictures", "Questions", "Topics"],
        ["Accounts", "Admin", "Curriculum", "Events", "Exams", "Exercise", "Families", "Leaderboard", "People", "Reports", "Tools"],
    ];

    [Fact]
    public void Nothing_names_what_stands_above_it()
    {
        var app = typeof(Screens).Module;
        // The symbols must be in the portable format and lie beside the assembly under the same
        // name.
        using var symbols = MetadataReaderProvider.FromPortablePdbStream(
            File.OpenRead(Path.ChangeExtension(app.FullyQualifiedName, ".pdb"))
        );
        var places = symbols.GetMetadataReader();
        // Taking members instead of methods includes constructors. Methods without a source file
        // in the app's folders, such as generated ones, are dropped.
        var methods = app.GetTypes()
            .SelectMany(type => type.GetMembers(Everything))
            .OfType<MethodBase>()
            .Select(method => (Method: method, File: FileOf(method)))
            .Where(one => one.File != "")
            .ToList();
        var files = methods.ToDictionary(one => one.Method.MetadataToken, one => one.File);
        // A token's top byte tells its kind, so types and methods can share the dictionary. A type
        // in several files gets the file of its first listed method.
        foreach (var (method, file) in methods)
            files.TryAdd(method.DeclaringType!.MetadataToken, file);

        Assert.Equal(floors.SelectMany(floor => floor).Order(), files.Values.Select(FolderOf).Distinct().Order());
        // A field has no entry of its own and is placed by its declaring type. What can't be
        // placed at all is left out.
        var upwards = string.Join(
            '\n',
            from one in methods
            from named in NamedBy(one.Method).Where(named => named.Module == app)
            let file = files.GetValueOrDefault(named.MetadataToken) ?? files.GetValueOrDefault(named.DeclaringType?.MetadataToken ?? 0)
            where file != null && FloorOf(file) > FloorOf(one.File)
            select $"{one.File} names {named.Name} of {file}"
        );
        Assert.True(upwards == "", upwards);

        string FileOf(MethodBase method)
        {
            // The low 24 bits of a token are its row: 0x06000012 is method row 0x12.
            var document = places
                .GetMethodDebugInformation(MetadataTokens.MethodDefinitionHandle(method.MetadataToken & 0xFFFFFF))
                .Document;
            return document.IsNil ? "" : InApp().Match(places.GetString(places.GetDocument(document).Name)).Value.Replace('\\', '/');
        }
    }

    const BindingFlags Everything =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;

    /// <summary>
    /// Keeps the path below src/App, such as Exercise/Run.cs, and matches nothing in obj, where
    /// generated code lies.
    /// </summary>
    [GeneratedRegex(@"(?<=src[/\\]App[/\\])(?!obj).*")]
    private static partial Regex InApp();

    /// <summary>
    /// Needs a file inside a folder; a path without a slash would throw.
    /// </summary>
    static string FolderOf(string file) => file[..file.IndexOf('/')];

    static int FloorOf(string file) => Array.FindIndex(floors, floor => floor.Contains(FolderOf(file)));

    /// <summary>The members and types in the method's head and its instructions.</summary>
    static IEnumerable<MemberInfo> NamedBy(MethodBase method)
    {
        foreach (var type in method.GetParameters().Select(parameter => parameter.ParameterType).SelectMany(Within))
            yield return type;
        if (method is MethodInfo { ReturnType: var returned })
            foreach (var type in Within(returned))
                yield return type;
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        // Tokens in generic code can refer to type parameters, which ResolveMember can only
        // resolve with these arguments.
        var (ofType, ofMethod) = (method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : []);
        for (int at = 0; at < code.Length; )
        {
            // The byte 0xFE starts a two-byte instruction: 0xFE 0x01 is looked up as 0xFE01, and
            // the index moves on to the second byte.
            var operand = operands[code[at] == 0xFE ? 0xFE00 | code[++at] : code[at]];
            at++;
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
            {
                var named = method.Module.ResolveMember(BitConverter.ToInt32(code, at), ofType, ofMethod)!;
                yield return named;
                Type[] arguments =
                [
                    .. (named as MethodInfo)?.GetGenericArguments() ?? [],
                    .. (named as Type ?? named.DeclaringType)!.GetGenericArguments(),
                ];
                foreach (var type in arguments.SelectMany(Within))
                    yield return type;
            }
            // The step must match the operand's size exactly, or the following bytes would be read
            // as instructions. A switch holds a count and that many targets of four bytes, so
            // three targets take 4 + 4 × 3 = 16.
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }

    /// <summary>A list of exams names exams, too.</summary>
    static IEnumerable<Type> Within(Type type) =>
        type.HasElementType ? Within(type.GetElementType()!) : type.GetGenericArguments().SelectMany(Within).Prepend(type);

    /// <summary>
    /// Value is a signed short, so 0xFE01 would be -511; the cast to ushort makes it the positive
    /// key that NamedBy looks up.
    /// </summary>
    static readonly Dictionary<int, OperandType> operands = typeof(OpCodes)
        .GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => (int)(ushort)code.Value, code => code.OperandType);
}
