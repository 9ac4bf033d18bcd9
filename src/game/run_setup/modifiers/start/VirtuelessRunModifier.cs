/*
 * Puts itself in a hook before a new run's assets are reset, and supplies an empty row of runes.
 */
namespace Ondrel;

/// <summary>The run begins without virtues.</summary>
public sealed class VirtuelessRunModifier : RunModifier
{
    public override void InitializeNewRunBeforeResetAssetsToDefaultState() => Hooks.VirtuelessRunModifier = this;

    public Rune[] GetCurrentRunesToNoVirtue() => Rune.EmptyRow();
}
