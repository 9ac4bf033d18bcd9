namespace Ondrel;

/// <summary>Keeps the player's answer on collecting data. No scene of the desktop game asks for one.</summary>
public sealed class AnalyticsManager : ReferenceSingleton<AnalyticsManager>
{
    private bool agreementSave;

    /// <summary>The answer outlives an erased game.</summary>
    public void EraseSaveButtonPressed(bool beforeDeleteFile)
    {
        var saves = SaveSystem.Instance;
        if (beforeDeleteFile && saves.HasAgreementSaveKey())
            agreementSave = saves.LoadAgreement();
        else
            saves.SaveAgreement(agreementSave);
    }
}
