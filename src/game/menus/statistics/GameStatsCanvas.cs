namespace Ondrel;

/// <summary>The screen of totals, past runs and achievements.</summary>
public sealed class GameStatsCanvas : UIBaseCanvas;
