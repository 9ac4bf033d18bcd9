namespace Ondrel;

/// <summary>How things that can be grabbed behave.</summary>
public sealed class ActionInstanceData : DataAsset;
