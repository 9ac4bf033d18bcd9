/*
 * Tells how a storage operation ended, with one enum for each kind; Success comes first and is
 * therefore the default value.
 */
namespace Ondrel;

public enum ZRSaveResult
{
    Success,
    Failure,
}

public enum ZRLoadResult
{
    Success,
    CorruptedFileDeleted,
    Failure,
}

public enum ZRExistsResult
{
    Success,
    Failure,
}

public enum ZRDeleteResult
{
    Success,
    Failure,
}

public enum ZRGetFilesResult
{
    Success,
    Failure,
}

public enum ZRCreateDirResult
{
    Success,
    Failure,
}
