#!/usr/bin/env dotnet
// Makes what is handed out to players: an archive for each system, in artifacts. Works on all three; on Windows as
// "dotnet run pack".
#:property PublishAot=false
using System.Diagnostics;
using System.Formats.Tar;
using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Xml.Linq;

const string Title = "Ondrel";
const UnixFileMode Everybody = UnixFileMode.UserRead | UnixFileMode.GroupRead | UnixFileMode.OtherRead,
    MayStart = UnixFileMode.UserExecute | UnixFileMode.GroupExecute | UnixFileMode.OtherExecute;

var root = Path.GetDirectoryName(PathOfThisFile())!;
var version = XDocument.Load(Path.Combine(root, "Directory.Build.props")).Descendants("Version").Single().Value;
var output = Path.Combine(root, "artifacts");

Pack("windows", "win-x64", $"""
    Start Ondrel.exe. Keep the files beside it together.

    Windows doesn't know this program yet and may warn of it: choose "More info", then "Run anyway".

    It needs 64-bit Windows 10 or 11, and a graphics driver with OpenGL 3.3, which is any of the last ten years.

    Saved games, settings and Log.txt lie in %LOCALAPPDATA%\Ondrel. To remove the game, delete this folder and that one.
    """);
Pack("macos", "osx-arm64", $"""
    Start Ondrel. Keep the files beside it together.

    macOS doesn't know this program yet and won't open it at first: go to Settings, Privacy & Security, and choose
    "Open Anyway". Or type this in a terminal, with the name of this folder at the end:

        xattr -dr com.apple.quarantine FOLDER

    It needs a Mac with an Apple chip.

    Saved games, settings and Log.txt lie in ~/Library/Application Support/Ondrel. To remove the game, delete this
    folder and that one.
    """);
Pack("linux", "linux-x64", $"""
    Start Ondrel. Keep the files beside it together.

    It needs a desktop with X or XWayland, a graphics driver with OpenGL 3.3, and a few libraries that most systems have.
    This line gets them on Debian 12; on other systems the number after libicu differs:

        sudo apt install libicu72 libssl3 libfontconfig1 libgl1 libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2 libasound2

    Chinese, Japanese and Korean need a font that has them, such as fonts-noto-cjk.

    Saved games, settings and Log.txt lie in ~/.local/share/Ondrel. To remove the game, delete this folder and that one.
    """);

void Pack(string system, string runtime, string howTo)
{
    var folder = Path.Combine(output, system, Title);
    if (Directory.Exists(folder))
        Directory.Delete(folder, recursive: true);
    // The log of a crash names source files: as those of the game, not by their place on the maker's computer.
    Run("dotnet", "publish", Path.Combine(root, "src", "desktop"), "--nologo", "-v", "quiet", "-c", "Release", "-r", runtime,
        "--self-contained", "-p:PublishReadyToRun=true", $"-p:PathMap={root}={Title}", "-o", folder);
    var lineEnd = system == "windows" ? "\r\n" : "\n";
    File.WriteAllText(Path.Combine(folder, "Read me.txt"), $"{Title} {version}\n\n{howTo}\n".ReplaceLineEndings(lineEnd));

    var archive = Path.Combine(output, $"{Title}-{version}-{system}{(system == "windows" ? ".zip" : ".tar.gz")}");
    File.Delete(archive);
    if (system == "windows")
        ZipFile.CreateFromDirectory(folder, archive, CompressionLevel.SmallestSize, includeBaseDirectory: true);
    else
        WriteTar(folder, archive);
    Console.WriteLine($"{Path.GetRelativePath(Environment.CurrentDirectory, archive)}: {new FileInfo(archive).Length >> 20} MB");
}

// Windows knows no right to start a file, so the archive says which may.
void WriteTar(string folder, string archive)
{
    using var packed = new GZipStream(File.Create(archive), CompressionLevel.SmallestSize);
    using var tar = new TarWriter(packed);
    foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
    {
        var name = Path.GetRelativePath(folder, file).Replace('\\', '/');
        using var data = File.OpenRead(file);
        tar.WriteEntry(new PaxTarEntry(TarEntryType.RegularFile, $"{Title}/{name}")
        {
            DataStream = data,
            Mode = Everybody | UnixFileMode.UserWrite | (name == Title ? MayStart : 0),
            ModificationTime = File.GetLastWriteTimeUtc(file),
        });
    }
}

void Run(string program, params string[] words)
{
    using var process = Process.Start(program, words);
    process.WaitForExit();
    if (process.ExitCode != 0)
        Environment.Exit(process.ExitCode);
}

static string PathOfThisFile([CallerFilePath] string path = "") => path;
