/*
 * Decides once, in Initialize, what becomes of the lock. If Duzuv is earned in this run, a routine
 * opens it and then makes the caller's call; if all had come before, the lock is removed at once;
 * otherwise it stays. In the last two cases onOpened is never called, so nothing may wait for it.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The lock over Duzuv's seal. It opens as its four orbs circle away.</summary>
public sealed class BlockedDuzuvSlot : Component
{
    private const float SecondsToOpen = 2.4f,
        DelayToPlayDuzuvLockOpeningAndOrbsMovingSFX = .1f;

    /// <summary>All others have reached the gate, the last of them in this run.</summary>
    public static bool IsDuzuvEarnedNow => !Profile.IsDuzuvUnlocked && Profile.AllCharactersButDuzuvAndCurrentCharacterReachedOndrelHeart();

    public Image Lock { get; set; } = null!;

    public Image Orbs { get; set; } = null!;

    private static PlayerProgressionData Profile => PlayerProgressionData.Instance;

    private static SoundEvent DuzuvLockOpens => AssetsReference.Asset<SoundEvent>();

    public void Initialize(float delay, Action onOpened)
    {
        if (IsDuzuvEarnedNow)
            Run(Open(delay, onOpened));
        else if (Profile.AllCharactersButDuzuvReachedOndrelHeart())
            Object.Destroy();
    }

    private IEnumerator Open(float delay, Action onOpened)
    {
        yield return Wait.Seconds(delay);
        var areOrbsMoving = VFXHandler.AreEffectsOn;
        this.Invoke(DelayToPlayDuzuvLockOpeningAndOrbsMovingSFX, static () => SFXHandler.InstanceOrNull?.PlaySFX(DuzuvLockOpens));
        yield return RoutineUtility.CurveRoutine(SecondsToOpen, (_, way) =>
        {
            // The cube keeps the lock nearly whole for long: half way through, late is .125 and
            // the alpha still .875.
            var late = way * way * way;
            Lock.SetAlpha(1 - late);
            Orbs.SetAlpha(1 - late);
            if (!areOrbsMoving)
                return;
            Orbs.Transform.LocalAngles = new(0, 0, -720 * way * way);
            Orbs.Transform.LocalScale = new(1 + 1.6f * late);
        });
        // Comes last, since the gate destroys this object in its callback.
        onOpened();
    }
}
