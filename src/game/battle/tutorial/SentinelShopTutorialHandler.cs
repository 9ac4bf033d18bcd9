namespace Ondrel;

/// <summary>The lesson of the first sentinel shop. It has no words yet, and is over at once.</summary>
public sealed class SentinelShopTutorialHandler : Component
{
    public static Template Template { get; } =
        new(nameof(SentinelShopTutorialHandler), static thing => thing.Add<SentinelShopTutorialHandler>());

    public void Initialize(UnitDialogue zavezUnitDialogue, SentinelShopPanel sentinelShopPanel)
    {
        PlayerData.Instance.SentinelShopTutorialShowed = true;
        SaveSystem.Instance.SaveSentinelShopTutorialShowed(true);
        sentinelShopPanel.InitializeJoystick();
        Object.Destroy();
    }
}
