namespace Ondrel;

/// <summary>A die as it is defined: a name, a tier and six faces.</summary>
public class Dice : DataAsset;
