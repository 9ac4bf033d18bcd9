namespace Ondrel;

/// <summary>Which effect keeps another one off a unit.</summary>
public enum ProtectionHollowSkinEnum
{
    NONE,
    PROTECTION,
    HOLLOWSKIN,
}
