namespace Ondrel;

/// <summary>Where the shops hand themselves to a pad. The focus of the menus leads through them meanwhile.</summary>
public sealed partial class InputManager
{
    public void InitializeForgeShopJoystickInput(ForgeShopPanel panel) { }

    public void InitializeEpicShopJoystickInput(EpicShopPanel panel) { }

    public void InitializeSentinelShopJoystickInput(SentinelShopPanel panel) { }

    public void EnableSentinelShopJoystickInput() { }
}
