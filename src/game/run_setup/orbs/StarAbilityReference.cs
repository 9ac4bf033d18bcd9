namespace Ondrel;

/// <summary>The orb that is in the star.</summary>
public sealed class StarAbilityReference() : LoggedVariable<StarAbility?>(null, nameof(StarAbilityReference), nameof(StarAbility));
