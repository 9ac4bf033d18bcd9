using System.Collections;

namespace Ondrel;

/// <summary>The stars that turn round the snail. The one in front is the one that acts.</summary>
public sealed class DuzuvZizadudav : ReferenceSingleton<DuzuvZizadudav>
{
    public StarAbility? StarAbility { get; private set; }

    public IEnumerator ActivateStarAbility(int activationAmount, StarAbility starAbilityToCast)
    {
        yield break;
    }
}
