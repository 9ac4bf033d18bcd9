// What ./pack does once the machine is ready: it makes an archive for each system.
#:property PublishAot=false
using System.Buffers.Binary;
using System.Diagnostics;
using System.Formats.Tar;
using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Text;
using System.Xml.Linq;

// This also has to be the name of the published program: the macOS bundle names it as its
// executable, and WriteTar gives the right to start only to a file called exactly this.
const string Title = "Ondrel";
// WriteTar adds the owner's right to write, so the program ends up as 755 and the other files as
// 644.
const UnixFileMode Everybody = UnixFileMode.UserRead | UnixFileMode.GroupRead | UnixFileMode.OtherRead,
    MayStart = UnixFileMode.UserExecute | UnixFileMode.GroupExecute | UnixFileMode.OtherExecute;

// The way starts at this source file and not at the current directory, so the script can be called
// from anywhere.
var root = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(PathOfThisFile())!, ".."));
var desktop = Path.Combine(root, "src", "desktop");
// Single throws if the version is missing or stands there twice, before anything is deleted or
// built.
var version = XDocument.Load(Path.Combine(root, "Directory.Build.props")).Descendants("Version").Single().Value;
var output = Path.Combine(root, "artifacts");

Pack("windows", "win-x64", $"""
    Take the whole folder out of the archive first: right-click the archive and choose "Extract All". Then start Ondrel.exe
    in the new folder. It can't start from inside the archive.

    Windows doesn't know this program yet and may warn of it: choose "More info", then "Run anyway".

    It needs 64-bit Windows 10 or 11, and a graphics driver with OpenGL 3.3, which is any of the last ten years.

    Saved games, settings and Log.txt lie in %LOCALAPPDATA%\Ondrel. To remove the game, delete this folder and that one.
    """);
Pack("macos", "osx-arm64", $"""
    macOS doesn't know this program yet: it won't open it at first, or calls it damaged. Open the program Terminal, type
    this with a space at its end, drag {Title} from this folder into Terminal's window, and press Return:

        xattr -dr com.apple.quarantine

    Then start {Title}. Should macOS still refuse, go to System Settings, Privacy & Security, and choose "Open Anyway".

    It needs a Mac with an Apple chip, and macOS 15 or later.

    Saved games, settings and Log.txt lie in ~/Library/Application Support/Ondrel. To remove the game, delete {Title} and
    that folder.
    """);
Pack("linux", "linux-x64", $"""
    Start Ondrel. Keep the files beside it together.

    If nothing happens, start it in a terminal, which then says what is missing: most likely libicu or libssl. Besides
    these two, the game needs a desktop with X or XWayland, a graphics driver with OpenGL 3.3, and a few libraries that
    most systems have. This line gets them all on Debian and Ubuntu:

        sudo apt install '^libicu[0-9]+$' libssl3 libfontconfig1 libgl1 libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2 '^libasound2(t64)?$'

    Chinese, Japanese and Korean need a font that has them, such as fonts-noto-cjk.

    Saved games, settings and Log.txt lie in ~/.local/share/Ondrel. To remove the game, delete this folder and that one.
    """);

// Builds one system's folder, then packs it. The order matters: publishing makes the directories
// that the later steps write into, and the archive takes whatever the folder holds by then.
void Pack(string system, string runtime, string howTo)
{
    // The last part is the title because the zip keeps the name of its base folder: everything
    // unpacks into one folder, Ondrel.
    var folder = Path.Combine(output, system, Title);
    // Publishing doesn't empty its target, so files left from an earlier run would get into the
    // archive.
    if (Directory.Exists(folder))
        Directory.Delete(folder, recursive: true);
    var bundle = Path.Combine(folder, $"{Title}.app", "Contents");
    // The log of a crash names source files: as those of the game, not by their place on the maker's computer.
    Run("dotnet", "publish", desktop, "--nologo", "-v", "quiet", "-c", "Release", "-r", runtime, "--self-contained",
        "-p:PublishReadyToRun=true", $"-p:PathMap={root}={Title}", "-o", system == "macos" ? Path.Combine(bundle, "MacOS") : folder);
    // Comes after publishing, which has made Contents by putting the program into Contents/MacOS.
    if (system == "macos")
        DescribeBundle(bundle);
    // The raw strings carry the line ends of this source file, so all of them are replaced to suit
    // the system that will read the text.
    var lineEnd = system == "windows" ? "\r\n" : "\n";
    File.WriteAllText(Path.Combine(folder, "Read me.txt"), $"{Title} {version}\n\n{howTo}\n".ReplaceLineEndings(lineEnd));

    // Version 1.2.0 gives Ondrel-1.2.0-windows.zip or Ondrel-1.2.0-linux.tar.gz.
    var archive = Path.Combine(output, $"{Title}-{version}-{system}{(system == "windows" ? ".zip" : ".tar.gz")}");
    // CreateFromDirectory throws if the archive exists already, while deleting a file that isn't
    // there does nothing.
    File.Delete(archive);
    if (system == "windows")
        ZipFile.CreateFromDirectory(folder, archive, CompressionLevel.SmallestSize, includeBaseDirectory: true);
    else
        WriteTar(folder, archive);
    // Shifting by 20 bits divides by 1,048,576 and rounds down: 52,000,000 bytes are shown as 49
    // MB.
    Console.WriteLine($"{Path.GetRelativePath(Environment.CurrentDirectory, archive)}: {new FileInfo(archive).Length >> 20} MB");
}

// What makes a folder a program for macOS, which tells a program the player's language only if it is listed here.
void DescribeBundle(string bundle)
{
    // The names of the executable and the icon must match the files in MacOS and Resources; the
    // icon's goes without its .icns.
    File.WriteAllText(Path.Combine(bundle, "Info.plist"), $"""
        <?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
        <plist version="1.0">
        <dict>
          <key>CFBundleInfoDictionaryVersion</key><string>6.0</string>
          <key>CFBundlePackageType</key><string>APPL</string>
          <key>CFBundleIdentifier</key><string>game.ondrel</string>
          <key>CFBundleName</key><string>{Title}</string>
          <key>CFBundleExecutable</key><string>{Title}</string>
          <key>CFBundleIconFile</key><string>{Title}</string>
          <key>CFBundleShortVersionString</key><string>{version}</string>
          <key>CFBundleVersion</key><string>{version}</string>
          <key>CFBundleDevelopmentRegion</key><string>en</string>
          <key>CFBundleLocalizations</key>
          <array>
            <string>en</string><string>pt-BR</string><string>zh-Hans</string><string>zh-Hant</string><string>fr</string>
            <string>de</string><string>ja</string><string>ko</string><string>ru</string><string>es</string>
          </array>
          <key>LSMinimumSystemVersion</key><string>15.0</string>
          <key>NSHighResolutionCapable</key><true/>
        </dict>
        </plist>

        """);
    // WriteIcon creates a file but no directory, so this must come first.
    Directory.CreateDirectory(Path.Combine(bundle, "Resources"));
    WriteIcon(Path.Combine(bundle, "Resources", $"{Title}.icns"));
}

// The pictures are those of Windows' icon. Here each has a name for its size, and the largest a second one for fine displays.
void WriteIcon(string path)
{
    var icon = File.ReadAllBytes(Path.Combine(desktop, $"{Title}.ico"));
    // Gathered in memory, since the header round all parts needs their total length before the
    // first is written.
    var parts = new MemoryStream();
    // An .ico has 6 bytes of header, with the number of pictures from byte 4, then 16 bytes for
    // each picture. Three pictures have their entries at 6, 22 and 38, and the loop ends at 54.
    for (var entry = 6; entry < 6 + 16 * icon[4]; entry += 16)
    {
        // An entry holds the picture's length at byte 8 and its offset in the file at byte 12. The
        // bytes are copied as they are, not converted.
        var picture = icon.AsSpan(BitConverter.ToInt32(icon, entry + 12), BitConverter.ToInt32(icon, entry + 8));
        // The entry's first byte is the width, where 0 stands for 256. Sizes without a name here
        // are left out.
        string[] names = icon[entry] switch { 32 => ["ic11"], 64 => ["ic12"], 128 => ["ic07"], 0 => ["ic13", "ic08"], _ => [] };
        foreach (var name in names)
            WritePart(parts, name, picture);
    }
    using var file = File.Create(path);
    // The whole file is itself a part, whose data are the other parts.
    WritePart(file, "icns", parts.ToArray());
}

// The length counts its own 4 bytes and the 4 of the name: a picture of 1000 bytes is written as
// 1008. So a name must have exactly four ASCII characters.
void WritePart(Stream file, string name, ReadOnlySpan<byte> data)
{
    Span<byte> length = stackalloc byte[4];
    BinaryPrimitives.WriteInt32BigEndian(length, 8 + data.Length);
    file.Write(Encoding.ASCII.GetBytes(name));
    file.Write(length);
    file.Write(data);
}

// Windows knows no right to start a file, so the archive says which may.
void WriteTar(string folder, string archive)
{
    // Disposal runs backwards: the tar writes its end first, then the compression finishes and
    // closes the file. Pack can therefore read the full size afterwards.
    using var packed = new GZipStream(File.Create(archive), CompressionLevel.SmallestSize);
    using var tar = new TarWriter(packed);
    // Ordinal order keeps the entries in the same sequence whatever the file system or culture.
    // Only files are listed, so empty directories are left out.
    foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
    {
        // Tar separates directories with a slash, also when this runs on Windows.
        var name = Path.GetRelativePath(folder, file).Replace('\\', '/');
        using var data = File.OpenRead(file);
        // Only the name without its directory is compared, so Ondrel may start in Contents/MacOS
        // as well as at the top, but Ondrel.dll may not.
        tar.WriteEntry(new PaxTarEntry(TarEntryType.RegularFile, $"{Title}/{name}")
        {
            DataStream = data,
            Mode = Everybody | UnixFileMode.UserWrite | (Path.GetFileName(file) == Title ? MayStart : 0),
            ModificationTime = File.GetLastWriteTimeUtc(file),
        });
    }
}

// A failure ends the whole script with the program's own exit code, so no archive is made from a
// broken build and the systems after it aren't tried.
void Run(string program, params string[] words)
{
    // Each word is passed as an argument of its own, so paths with spaces need no quotes.
    using var process = Process.Start(program, words);
    process.WaitForExit();
    if (process.ExitCode != 0)
        Environment.Exit(process.ExitCode);
}

// The compiler fills in the path at the call, so call it without an argument and from this file.
static string PathOfThisFile([CallerFilePath] string path = "") => path;
