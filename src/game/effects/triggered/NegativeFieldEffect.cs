namespace Ondrel;

/// <summary>Sends the corruption that is meant for the player on to a sentinel.</summary>
public sealed class NegativeFieldEffect : Effect
{
    /// <summary>False if no sentinel stands to take it.</summary>
    public bool RedirectCorruption(UnitEffects unitEffects, int corruptAmount, SceneObject? source, CorruptionPurifyModifierEnum modifier)
    {
        var sentinels = CurrentCompanions.Instance.ActiveCompanions.FindAll(static sentinel => !sentinel.Corruption.IsDefeated());
        if (sentinels.Count == 0)
            return false;
        unitEffects.ShowEffect(this);
        sentinels[RandomUtilities.RandomIntWithSeed(sentinels.Count)].Corruption.Corrupt(corruptAmount, source, modifier);
        return true;
    }
}
