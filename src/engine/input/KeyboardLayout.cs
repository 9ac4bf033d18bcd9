using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>
/// What stands on the keys of the player's keyboard. The window library knows a key by its place and calls it as an English
/// keyboard does, where others have Z or A.
/// </summary>
internal static partial class KeyboardLayout
{
    private const uint CoreKeyboard = 0x100;

    /// <summary>The rows of an English keyboard, and the number that every keyboard gives to the first key of each.</summary>
    private static readonly (uint FirstPlace, string Keys)[] Rows =
    [
        (12, "-="),
        (16, "qwertyuiop[]"),
        (30, "asdfghjkl;'`"),
        (43, "\\zxcvbnm,./"),
    ];

    /// <summary>
    /// Only what differs from the names that we know. Keyboards of other scripts have Latin letters too, and those stay.
    /// </summary>
    public static Dictionary<Key, string> Read()
    {
        var names = new Dictionary<Key, string>();
        if (FindReader() is not { } read)
            return names;
        foreach (var (first, keys) in Rows)
        foreach (var (index, key) in keys.Index())
            if (read(first + (uint)index) is > ' ' and <= 'ÿ' and var printed && !char.IsControl(printed) && printed != key)
                names[(Key)key] = $"{char.ToUpperInvariant(printed)}";
        return names;
    }

    /// <summary>Tells what the key of a place types. Elsewhere than on Windows and X nobody can be asked.</summary>
    private static Func<uint, char>? FindReader()
    {
        if (OperatingSystem.IsWindows())
            return ReadOnWindows;
        if (XDisplay.Current is not { } display)
            return null;
        var failed = XkbGetState(display, CoreKeyboard, out var state) != 0;
        return failed ? null : place => ReadOnX(display, place, state.Group);
    }

    private static char ReadOnWindows(uint place)
    {
        const uint toKey = 1,
            toCharacter = 2;
        return char.ToLowerInvariant((char)MapVirtualKeyW(MapVirtualKeyW(place, toKey), toCharacter));
    }

    /// <summary>X counts places from 8, and names Latin characters by their codes.</summary>
    private static char ReadOnX(nint display, uint place, int group) =>
        XkbKeycodeToKeysym(display, place + 8, group, level: 0) is <= 'ÿ' and var symbol ? (char)symbol : '\0';

    [LibraryImport("user32.dll")]
    private static partial uint MapVirtualKeyW(uint code, uint kind);

    [LibraryImport("libX11.so.6")]
    private static partial int XkbGetState(nint display, uint device, out KeyboardState state);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XkbKeycodeToKeysym(nint display, uint keycode, int group, int level);

    [StructLayout(LayoutKind.Explicit, Size = 32)]
    private struct KeyboardState
    {
        /// <summary>Which of several layouts is in force.</summary>
        [FieldOffset(0)]
        public byte Group;
    }
}
