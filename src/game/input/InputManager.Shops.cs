namespace Ondrel;

/// <summary>Where the shops hand themselves to keys or a pad.</summary>
public sealed partial class InputManager
{
    public void InitializeForgeShopJoystickInput(ForgeShopPanel panel) => Lead<ForgeShopJoystickInput>(lead => lead.Initialize(panel));

    /// <summary>A panel that lay over the forge has closed.</summary>
    public void EnableForgeShopJoystickInput() => Lead<ForgeShopJoystickInput>(static lead => lead.EnableShopJoystickInput());

    public void InitializeEpicShopJoystickInput(EpicShopPanel panel) => Lead<EpicShopJoystickInput>(lead => lead.Initialize(panel));

    public void InitializeSentinelShopJoystickInput(SentinelShopPanel panel) =>
        Lead<SentinelShopJoystickInput>(lead => lead.Initialize(panel));

    /// <summary>The shop has made room, and is there again.</summary>
    public void EnableSentinelShopJoystickInput() => Lead<SentinelShopJoystickInput>(static lead => lead.EnableShopJoystickInput());
}
