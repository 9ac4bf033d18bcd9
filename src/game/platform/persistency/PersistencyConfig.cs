namespace Ondrel;

/// <param name="DataPath">The folder of the slots.</param>
/// <param name="SaveFileExtension">With its dot.</param>
public readonly record struct PersistencyConfig(string DataPath, string SaveFileExtension);

/// <summary>What a console shows beside a slot. A plain file has no room for it.</summary>
public readonly record struct SaveMetaData(string Title, string? OptSubTitle = null, string? OptDescription = null);
