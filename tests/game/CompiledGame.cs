/*
 * Reads the compiled instructions of the game's assembly, so that tests can ask which methods call
 * which others without running them. Methods lists the candidates, Instructions cuts a method's
 * bytes into codes and operands, and CalledBy keeps the calls and has Called turn their operands
 * into methods.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;

namespace Ondrel.Tests;

/// <summary>What the game's code does, read from the compiled program: it need never have run.</summary>
internal static class CompiledGame
{
    /// <summary>
    /// DeclaredOnly keeps an inherited method from turning up again under each subclass.
    /// </summary>
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes)
        .GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => code.Value);

    public static IEnumerable<MethodBase> Methods =>
        typeof(Game).Assembly.GetTypes().SelectMany(static type => type.GetMembers(Declared)).OfType<MethodBase>();

    /// <summary>What a call at that place of the method leads to.</summary>
    public static MethodBase Called(MethodBase method, int operand) =>
        method.Module.ResolveMethod(
            operand,
            method.DeclaringType!.GetGenericArguments(),
            method.IsGenericMethod ? method.GetGenericArguments() : null
        )!;

    /// <summary>
    /// Looks at call and callvirt only. A constructor run by newobj, or a method that is merely
    /// turned into a delegate, doesn't count as called.
    /// </summary>
    public static IEnumerable<MethodBase> CalledBy(MethodBase method) =>
        Instructions(method)
            .Where(static step => step.Code == OpCodes.Call || step.Code == OpCodes.Callvirt)
            .Select(step => Called(method, step.Operand));

    /// <summary>
    /// A method without a body, such as an abstract one, gives an empty list.
    /// </summary>
    public static List<(OpCode Code, int Operand)> Instructions(MethodBase method)
    {
        ReadOnlySpan<byte> body = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        List<(OpCode, int)> steps = [];
        while (!body.IsEmpty)
        {
            // Two-byte codes begin with 0xFE and are looked up by both bytes, high byte first: FE
            // 01 is read as -511, the Value of ceq.
            var code = Codes[body[0] == 0xFE ? BinaryPrimitives.ReadInt16BigEndian(body) : body[0]];
            body = body[code.Size..];
            // A wrong size would put every later instruction out of step. A switch holds a count
            // and then that many targets: three targets take 4 + 4 * 3 = 16 bytes. Operands that
            // aren't one or four bytes long are skipped and recorded as 0.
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
