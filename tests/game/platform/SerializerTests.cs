/*
 * Pins down the byte format of the slots: what ZRSerializer writes must come back equal, and bytes
 * that are cut short, altered or of an unexpected type must be refused. The tests need no game
 * world. Most of them feed the output of ToByteArray, whole or tampered with, to FromByteArray and
 * look at the value or the kind of exception.
 */
using System.Formats.Nrbf;
using System.IO.Compression;
using System.Runtime.Serialization;
using System.Text;

namespace Ondrel.Tests;

public sealed class SerializerTests
{
    /// <summary>
    /// The long text takes 312 bytes in UTF-8, more than the 127 that one byte of a length prefix
    /// can tell, so it needs a prefix of two. The lines repeat "one" because equal strings may be
    /// stored as references.
    /// </summary>
    private static Dictionary<string, object> Everything =>
        new()
        {
            ["number"] = -7,
            ["decimal"] = 0.1f,
            ["text"] = "Vévuvu 龍\n" + new string('x', 300),
            ["empty"] = "",
            ["lines"] = new List<string> { "one", "", "one" },
            ["none"] = new List<string>(),
        };

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Plain_values_come_back_as_they_were(bool compress)
    {
        // Reading as object gives the reader no hint, so the type has to come from the bytes.
        foreach (var value in (object[])[Everything, new Dictionary<string, object>(), new List<string> { "a" }, "text", 5, 1.5f])
            Assert.Equivalent(value, ZRSerializer.FromByteArray<object>(ZRSerializer.ToByteArray(value, compress), compress), strict: true);
    }

    [Fact]
    public void Zeros_fill_a_body_and_are_ignored()
    {
        var small = ZRSerializer.ToByteArray("hello", compress: false);
        Assert.Equal(256, small.Length);
        // The padding is zero, so the last byte with this value is the end marker and not part of
        // the text.
        var end = Array.LastIndexOf(small, (byte)SerializationRecordType.MessageEnd);
        Assert.All(small[(end + 1)..], static value => Assert.Equal(0, value));
        Assert.Equal("hello", ZRSerializer.FromByteArray<string>([.. small, .. new byte[5000]], isCompressed: false));
        Assert.Null(ZRSerializer.FromByteArray<string>(null, isCompressed: false));
    }

    /// <summary>A slot is a file that anybody can change: it must not decide which classes are made.</summary>
    [Fact]
    public void Only_plain_values_are_written_or_read()
    {
        // Writing is as strict as reading: a date, a dictionary within a dictionary and a long are
        // refused, with the same message that a failed read gives.
        foreach (
            var refused in (object[])[DateTime.Now, new Dictionary<string, object> { ["inner"] = new Dictionary<string, object>() }, 1L]
        )
            AssertFails(() => ZRSerializer.ToByteArray(refused, compress: false));
        var lines = ZRSerializer.ToByteArray(new List<string> { "one" }, compress: false);
        AssertFails(() => ZRSerializer.FromByteArray<Dictionary<string, object>>(lines, isCompressed: false));
        AssertFails(() => ZRSerializer.FromByteArray<object>(lines[..100], isCompressed: false));
        AssertFails(() => ZRSerializer.FromByteArray<object>([1, 2, 3], isCompressed: false));
        // Latin-1 maps each byte to one character and back, so the rest stays untouched. Sack is
        // as long as List, so the length prefixes still fit and only the type name is wrong.
        var planted = Encoding.Latin1.GetString(lines).Replace("Collections.Generic.List`1", "Collections.Generic.Sack`1");
        AssertFails(() => ZRSerializer.FromByteArray<object>(Encoding.Latin1.GetBytes(planted), isCompressed: false));

        static void AssertFails(Action act) =>
            Assert.StartsWith("Failed deserialization. E:", Assert.Throws<SerializationException>(act).Message);
    }

    /// <summary>A wrong cast tells of a sound slot that holds something else than was asked for.</summary>
    [Fact]
    public void No_damage_looks_like_a_slot_of_another_kind()
    {
        var sound = ZRSerializer.ToByteArray(new Dictionary<string, object> { ["a"] = new List<string> { "b" } }, compress: false);
        // Each byte in turn takes the values from 0 to ArraySingleString, which covers the record
        // types up to there. The read may succeed or fail, but a wrong cast as the inner exception
        // would make damage look like a sound slot of another type.
        for (var place = 0; place < sound.Length; place++)
        for (byte value = 0; value <= (byte)SerializationRecordType.ArraySingleString; value++)
        {
            byte[] damaged = [.. sound];
            damaged[place] = value;
            var error = Record.Exception(() => ZRSerializer.FromByteArray<object>(damaged, isCompressed: false));
            Assert.False(error?.InnerException is InvalidCastException, $"{value} at {place}");
        }
    }

    [Fact]
    public void An_archive_without_the_right_entry_is_refused()
    {
        var packed = new MemoryStream();
        // The archive must be closed before its bytes are read, since a zip gets its directory at
        // the end. ToArray still works on the closed stream.
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
            archive.CreateEntry("other");
        var error = Assert.Throws<InvalidDataException>(() => ZRSerializer.FromByteArray<string>(packed.ToArray(), isCompressed: true));
        Assert.StartsWith("This code is a pair of compression with fixed entry!", error.Message);
    }
}
