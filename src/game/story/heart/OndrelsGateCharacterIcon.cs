/*
 * Shows a seal as lit at once if its character has been here before, and as dark otherwise. Only
 * the current character's dark seal goes on to light up, in a routine that calls onTurnedOn at its
 * end; the gate must not count on that call from any other seal.
 */
using System.Collections;

namespace Ondrel;

/// <summary>A character's seal on the gate, dark until that character has come here.</summary>
public sealed class OndrelsGateCharacterIcon : Component
{
    private const float SecondsToLight = 1.1f;

    /// <summary>
    /// Swells to 1.35 at a quarter of the way, about .28 seconds in, and ends at 1, so that the
    /// seal keeps its size.
    /// </summary>
    private static readonly Curve Swell = Curve.Smooth((0, 1), (.25f, 1.35f), (1, 1));

    public Character Character { get; set; } = null!;

    public IReadOnlyList<Image> ImagesToTurnOn { get; set; } = [];

    /// <summary>Rays that stay round a seal that has been lit just now.</summary>
    public SceneObject CharacterIconTurnOnVFX { get; set; } = null!;

    public void Initialize(float delay, SoundEvent turnOnSFX, Action onTurnedOn)
    {
        if (Character.CharacterProgression.OndrelHeartReached)
        {
            Light(1);
            Character.CharacterAchievement.ChampionAchievementData?.Unlock();
            return;
        }
        Light(0);
        if (Character == PlayerData.Instance.CurrentCharacter)
            Run(TurnOn(delay, turnOnSFX, onTurnedOn));
    }

    private IEnumerator TurnOn(float delay, SoundEvent turnOnSFX, Action onTurnedOn)
    {
        yield return Wait.Seconds(delay);
        if (VFXHandler.AreEffectsOn)
        {
            CharacterIconTurnOnVFX.SetActive(true);
            // The default is zero, so the rays grow out of nothing.
            CharacterIconTurnOnVFX.Transform.LocalScale = default;
            CharacterIconTurnOnVFX.Transform.TweenScale(Vector3.One, SecondsToLight).Eased(Ease.OutBack);
        }
        SFXHandler.InstanceOrNull?.PlaySFX(turnOnSFX);
        yield return RoutineUtility.CurveRoutine(SecondsToLight, (_, way) =>
        {
            // Fully lit after a third of the way, about .37 seconds, while the swelling still
            // settles.
            Light(Math.Min(way * 3, 1));
            Transform.LocalScale = new(Swell.Evaluate(way));
        });
        onTurnedOn();
    }

    private void Light(float alpha)
    {
        foreach (var image in ImagesToTurnOn)
            image.SetAlpha(alpha);
    }
}
