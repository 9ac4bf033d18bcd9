using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The action's own text, with places for what the song adds to the virtues and for its turns.</summary>
public sealed class ReefSongCustomDescription : CustomBattleActionDescription<BattleAction>
{
    private static ReefSongEffect Song => PlayerEffectsList.Instance.ReefSongEffect;

    protected override string Describe(Amount amount, BattleAction action) =>
        FillRaw(action, Song.IncreaseVirtuesPurificationAmount, amount.BaseInText);

    protected override IEnumerable<Effect> EffectsOf(BattleAction action) => Song.ExtraEffects;
}
