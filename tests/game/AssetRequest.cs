/*
 * Searches the compiled game for calls of AssetsReference.Asset whose name is a literal, and turns
 * each into a request with the wanted type, name, file and line. InGame goes lazily through the
 * methods of CompiledGame, and IsAnsweredBy then compares a request with an asset.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Ondrel.Tests;

/// <summary>A place where the code asks for a definition by a fixed name.</summary>
internal sealed record AssetRequest(Type Type, string Name, string File, int Line)
{
    public static IEnumerable<AssetRequest> InGame() => CompiledGame.Methods.SelectMany(In);

    public bool IsAnsweredBy(DataAsset asset) => asset.Name == Name && Type.IsInstanceOfType(asset);

    /// <summary>Such a request compiles to: load the name, load the file, load the line, call.</summary>
    private static IEnumerable<AssetRequest> In(MethodBase method)
    {
        var module = method.Module;
        var steps = CompiledGame.Instructions(method);
        // Starts at 3 because each call is checked against the three instructions before it.
        for (var i = 3; i < steps.Count; i++)
        {
            if (steps[i].Code != OpCodes.Call || steps[i - 3].Code != OpCodes.Ldstr || steps[i - 2].Code != OpCodes.Ldstr)
                continue;
            var called = CompiledGame.Called(method, steps[i].Operand);
            if (called.DeclaringType != typeof(AssetsReference) || called.Name != nameof(AssetsReference.Asset))
                continue;
            var (lineCode, lineOperand) = steps[i - 1];
            // Small numbers have opcodes of their own without an operand: ldc.i4.5 is 0x1B, and
            // less 0x16 for ldc.i4.0 that gives 5. Larger ones carry the line as operand.
            var line = lineCode.OperandType == OperandType.InlineNone ? lineCode.Value - OpCodes.Ldc_I4_0.Value : lineOperand;
            yield return new(
                called.GetGenericArguments()[0],
                module.ResolveString(steps[i - 3].Operand),
                module.ResolveString(steps[i - 2].Operand),
                line
            );
        }
    }
}
