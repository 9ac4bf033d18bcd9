using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;

namespace Ondrel.Tests;

/// <summary>A place where the code asks for a definition by a fixed name, read from the compiled game: it need never have run.</summary>
internal sealed record AssetRequest(Type Type, string Name, string File, int Line)
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes)
        .GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => code.Value);

    public static IEnumerable<AssetRequest> InGame() =>
        typeof(Game).Assembly.GetTypes().SelectMany(static type => type.GetMembers(Declared)).OfType<MethodBase>().SelectMany(In);

    public bool IsAnsweredBy(DataAsset asset) => asset.Name == Name && Type.IsInstanceOfType(asset);

    /// <summary>Such a request compiles to: load the name, load the file, load the line, call.</summary>
    private static IEnumerable<AssetRequest> In(MethodBase method)
    {
        var module = method.Module;
        var steps = Instructions(method.GetMethodBody()?.GetILAsByteArray() ?? []);
        for (var i = 3; i < steps.Count; i++)
        {
            if (steps[i].Code != OpCodes.Call || steps[i - 3].Code != OpCodes.Ldstr || steps[i - 2].Code != OpCodes.Ldstr)
                continue;
            var called = module.ResolveMethod(
                steps[i].Operand,
                method.DeclaringType!.GetGenericArguments(),
                method.IsGenericMethod ? method.GetGenericArguments() : null
            )!;
            if (called.DeclaringType != typeof(AssetsReference) || called.Name != nameof(AssetsReference.Asset))
                continue;
            var (lineCode, lineOperand) = steps[i - 1];
            var line = lineCode.OperandType == OperandType.InlineNone ? lineCode.Value - OpCodes.Ldc_I4_0.Value : lineOperand;
            yield return new(
                called.GetGenericArguments()[0],
                module.ResolveString(steps[i - 3].Operand),
                module.ResolveString(steps[i - 2].Operand),
                line
            );
        }
    }

    private static List<(OpCode Code, int Operand)> Instructions(ReadOnlySpan<byte> body)
    {
        List<(OpCode, int)> steps = [];
        while (!body.IsEmpty)
        {
            var code = Codes[body[0] == 0xFE ? BinaryPrimitives.ReadInt16BigEndian(body) : body[0]];
            body = body[code.Size..];
            var size = code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(body),
                _ => 4,
            };
            steps.Add(
                (
                    code,
                    size switch
                    {
                        1 => body[0],
                        4 => BitConverter.ToInt32(body),
                        _ => 0,
                    }
                )
            );
            body = body[size..];
        }
        return steps;
    }
}
