namespace Ondrel;

/// <summary>The event in which Veduzu runs wild.</summary>
public sealed class VeduzuBattleCustomEventSetup : CustomEventSetup;

/// <summary>The event of the chest that bites.</summary>
public sealed class CorruptedChestBattleCustomEventSetup : CustomEventSetup;
