/*
 * Compiles chosen folders of src/game in memory with Roslyn, to prove that they need nothing from
 * the folders left out. Each test hands BuildOnly a condition on the folder's name. BuildOnly gets
 * the matching sources from Files, parses them with the usings of the project and returns the
 * errors as text, so that a passing test has an empty list. Nothing is written or run.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Ondrel.Tests;

/// <summary>The floors that docs/tour.md shows: nothing knows what lies above it. So the lower ones can be built without the upper.</summary>
public sealed class FloorTests
{
    private const string Roof = "scenes";

    /// <summary>
    /// A folder that is neither here nor the roof is compiled along with the rules, so a new page
    /// has to be added here to be kept out.
    /// </summary>
    private static readonly string[] Pages = ["boot", "compendium", "developer", "menus", "mods", "run_end", "story"];

    /// <summary>What the project's settings give to every file.</summary>
    private const string Usings = """
        global using System;
        global using System.Collections.Generic;
        global using System.IO;
        global using System.Linq;
        global using System.Threading;
        global using System.Threading.Tasks;
        """;

    /// <summary>A part that is written during the real build is missing, such as the code of a regular expression.</summary>
    private static readonly string[] Generated = ["CS8795", "CS9248"];

    private static readonly string Game = Path.Combine(SourceTree.Folder, "src", "game");

    [Fact]
    public void Core_knows_nothing_of_the_game() => Expect.None(BuildOnly(static folder => folder == "core"));

    [Fact]
    public void Rules_know_no_page() => Expect.None(BuildOnly(static folder => folder != Roof && !Pages.Contains(folder)));

    [Fact]
    public void Only_the_game_itself_knows_the_scenes() => Expect.None(BuildOnly(static folder => folder != Roof));

    /// <summary>
    /// The pattern wants at least two parts: "core/Dice.cs" gives the folder "core", while a file
    /// directly in src/game drops out. That is why GlobalUsings.cs is appended by name.
    /// </summary>
    private static IEnumerable<string> Files(Predicate<string> isWanted) =>
        SourceTree
            .Files("src/game", "*.cs")
            .Select(static path => Path.GetRelativePath(Game, path).Replace('\\', '/'))
            .Where(file => file.Split('/') is [var folder, _, ..] && folder is not ("bin" or "obj") && isWanted(folder));

    /// <returns>What these folders lack without the others.</returns>
    private static IEnumerable<string> BuildOnly(Predicate<string> isThere)
    {
        CSharpParseOptions options = new(LanguageVersion.Latest, preprocessorSymbols: ["DEBUG"]);
        // The references are those of the running tests without the game's own assemblies. With
        // them, a type from a folder left out would still be found and the test would pass
        // wrongly.
        var program = CSharpCompilation.Create(
            assemblyName: null,
            Files(isThere)
                .Append("GlobalUsings.cs")
                .AsParallel()
                .Select(file => CSharpSyntaxTree.ParseText(File.ReadAllText(Path.Combine(Game, file)), options, file))
                .Append(CSharpSyntaxTree.ParseText(Usings, options)),
            ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
                .Split(Path.PathSeparator)
                .Where(static path => Path.GetFileName(path) is not ("Ondrel.Game.dll" or "Ondrel.Desktop.dll" or "Ondrel.Tests.dll"))
                .Select(static path => MetadataReference.CreateFromFile(path)),
            new(OutputKind.DynamicallyLinkedLibrary, allowUnsafe: true, nullableContextOptions: NullableContextOptions.Enable)
        );
        // Roslyn counts lines from 0, so 41 is told as 42.
        return program
            .GetDiagnostics()
            .Where(static mistake => mistake.Severity == DiagnosticSeverity.Error && !Generated.Contains(mistake.Id))
            .Select(static mistake => (Place: mistake.Location.GetLineSpan(), Text: mistake.GetMessage()))
            .Select(static mistake => $"{mistake.Place.Path}, line {mistake.Place.StartLinePosition.Line + 1}: {mistake.Text}");
    }
}
