using System.IO.Compression;
using System.Runtime.Serialization;

namespace Ondrel;

/// <summary>
/// The bytes of a slot. It holds plain values only: whole and decimal numbers, texts, lists of texts, and a dictionary
/// of these under text keys.
/// </summary>
public static class ZRSerializer
{
    private const string EntryName = "data";

    /// <returns>Zeros follow the values, up to the size that the buffer has grown to; a reader ignores them.</returns>
    public static byte[] ToByteArray(object obj, bool compress)
    {
        try
        {
            var buffer = new MemoryStream();
            new GraphWriter(buffer).Write(obj);
            return compress ? ZipBytesInMemory(buffer.GetBuffer()) : buffer.GetBuffer();
        }
        catch (Exception error)
        {
            throw Failed(error);
        }
    }

    public static T? FromByteArray<T>(byte[]? data, bool isCompressed)
    {
        if (data is null)
            return default;
        var bytes = isCompressed ? UnzipBytesInMemory(data) : data;
        try
        {
            return (T?)GraphReader.Read(bytes);
        }
        catch (Exception error)
        {
            throw Failed(error);
        }
    }

    public static byte[] ZipBytesInMemory(byte[] data)
    {
        var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
        using (var entry = archive.CreateEntry(EntryName).Open())
            entry.Write(data);
        return packed.ToArray();
    }

    public static byte[] UnzipBytesInMemory(byte[] zipData)
    {
        using var archive = new ZipArchive(new MemoryStream(zipData));
        var found = archive.GetEntry(EntryName)
            ?? throw new InvalidDataException(
                "This code is a pair of compression with fixed entry! If entry is not found, likely it's not using it's pair code:ZipBytesInMemory"
            );
        using var entry = found.Open();
        var data = new MemoryStream();
        entry.CopyTo(data);
        return data.ToArray();
    }

    private static SerializationException Failed(Exception error) => new($"Failed deserialization. E:{error}", error);
}
