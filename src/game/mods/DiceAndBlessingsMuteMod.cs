namespace Ondrel;

/// <summary>Names of dice and blessings. Each list may be empty, but both must be there.</summary>
public sealed record MuteMod(IReadOnlyList<string?>? DiceMute, IReadOnlyList<string?>? BlessingsMute);

/// <summary>Keeps dice and blessings of the game from being offered.</summary>
public sealed class DiceAndBlessingsMuteMod : ModBaseJson<MuteMod>
{
    public override string GetPartModFolder() => "DiceAndBlessingsMute";

    protected override string? FindGap(MuteMod record) =>
        record.DiceMute is null || record.BlessingsMute is null ? "The file needs both DiceMute and BlessingsMute." : null;

    /// <summary>Muted blessings are no news for the screens.</summary>
    protected override bool LoadModInfoFromMod(IReadOnlyList<ModRecord<MuteMod>> records, string publishedId)
    {
        var isAnyDieMuted = false;
        foreach (var (setId, record) in records)
        {
            foreach (var name in record.DiceMute!.OfType<string>())
                if (AllPlayerDicesList.Instance.GetDice(name + "die") is { } die)
                    isAnyDieMuted = die.MuteForMod = true;
                else
                    ReportRecord(setId, $"There is no die {name} to mute.");
            foreach (var name in record.BlessingsMute!.OfType<string>())
                if (OmensListsList.Instance.GetOmenData(name.Replace(" ", "") + "OmenData") is { } omen)
                    omen.MuteForMod = true;
                else
                    ReportRecord(setId, $"There is no blessing {name} to mute.");
        }
        return isAnyDieMuted;
    }

    protected override void ModIsLoaded() => DiceModificationMod.RaiseWhenAllListen(ModChannels.Current.OnDiceModificationModLoaded);
}
