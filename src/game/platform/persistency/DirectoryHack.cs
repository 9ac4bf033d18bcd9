/*
 * Logs a folder's path, then creates it with any missing parents.
 */
namespace Ondrel;

public static class DirectoryHack
{
    public static void CreateDirectory(string path)
    {
        World.Current.Log.Write("ZZZ Creating dir! Path:" + path);
        Directory.CreateDirectory(path);
    }
}
