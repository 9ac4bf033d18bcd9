/*
 * Plays the opening of a chest and tells a waiting caller when the lid is up. InitializeChest
 * dresses the pooled object and, unless the chest is corrupted or reward animations are off,
 * starts the routine; a corrupted chest waits for StartChestRewardRoutine to be called. The
 * routine plays sound and clip, clears IsStillToOpen, runs the action given to
 * SetAfterAnimationAction, and puts the chest back into the pool.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The chest that opens before its dice are offered. A golden one floats, and fades away afterwards.</summary>
public sealed class ChestRewardProp : Component
{
    private const string AnimationName = "ChestOpens";

    private const float DelayToPlayGoldChestOpenAnimation = .5f,
        DelayToPlayOpenChestSFX = .35f,
        DelayToPlayOpenGoldenChestSFX = .85f,
        SecondsOfGoldenFade = 1;

    private static readonly Vector3 GoldenChestPositioning = new(0, .3f, 0);

    private FigureRenderer figure = null!;
    private SpriteRenderer shadow = null!;
    private Action? afterAnimationAction;
    private Routine? opening;

    public static Template Template { get; } =
        new(nameof(ChestRewardProp), static thing =>
            thing.Add<ChestRewardProp>(chest => chest.figure = PropFigure.Add(thing, out chest.shadow))
        );

    /// <summary>The lid is going to open, so it is worth waiting for.</summary>
    public bool IsStillToOpen { get; private set; }

    /// <summary>Where the figure stands or floats.</summary>
    public Vector3 Feet => figure.Transform.Position;

    /// <param name="corruptedChestBattle">The chest stays shut until the player dares to open it.</param>
    public void InitializeChest(string skeletonData, bool epicDie, bool corruptedChestBattle)
    {
        Debug.Log("---------INITIALIZE CHEST-----------");
        RewardReferences.Instance.ChestRewardProp.Set(Object);
        figure.Transform.LocalPosition = epicDie ? GoldenChestPositioning : default;
        figure.Freeze(skeletonData);
        // A golden chest ends its routine transparent, so a reused one needs its colour back.
        figure.Color = Color.White;
        shadow.Object.SetActive(!epicDie);
        // A corrupted chest counts as still to open though no routine runs yet. With animations
        // off, an ordinary one leaves this false, and nobody waits for it.
        IsStillToOpen |= corruptedChestBattle;
        if (!corruptedChestBattle && !GameplayHandler.Instance.DisableRewardsAnimation)
            StartChestRewardRoutine(epicDie);
    }

    public void StartChestRewardRoutine(bool epicDie)
    {
        // A second routine would play the clip again and store the object twice.
        if (opening is { HasEnded: false })
        {
            Debug.LogMistake("---------CHEST INITIALIZED TWICE IN A ROW-----------");
            return;
        }
        IsStillToOpen = true;
        opening = Run(PlayChestRewardPropAnimation(epicDie));
    }

    /// <summary>
    /// Holds one action, the latest. It must be set before the clip ends, since the routine invokes
    /// it just once.
    /// </summary>
    public void SetAfterAnimationAction(Action action) => afterAnimationAction = action;

    public void OnEnteredMap() => PoolHandler.Instance.StoreObject(Object);

    protected override void Wake() => Object.When(GameStateManager.Instance.EndOfBattleState.OnEnteredMap, OnEnteredMap);

    /// <summary>
    /// Clears what a pooled chest would otherwise carry into its next use.
    /// </summary>
    protected override void OnDeactivated()
    {
        IsStillToOpen = false;
        afterAnimationAction = null;
    }

    private IEnumerator PlayChestRewardPropAnimation(bool epicDie)
    {
        var sound = epicDie ? AssetsReference.Asset<SoundEvent>("GoldenChestOpening") : AssetsReference.Asset<SoundEvent>("ChestOpening");
        // The sound is timed from the start of the routine, not of the clip. The golden clip
        // starts after .5 seconds and its sound comes at .85, so both kinds sound .35 seconds into
        // the clip.
        this.Invoke(epicDie ? DelayToPlayOpenGoldenChestSFX : DelayToPlayOpenChestSFX, () => SFXHandler.InstanceOrNull?.PlaySFX(sound));
        if (epicDie)
            yield return Wait.Seconds(DelayToPlayGoldChestOpenAnimation);
        yield return figure.PlayOnce(AnimationName);
        // Cleared before the action runs, so that the action already finds the chest open.
        IsStillToOpen = false;
        afterAnimationAction?.Invoke();
        // An ordinary chest must not vanish before the panel has covered it.
        if (epicDie)
            yield return RoutineUtility.CurveRoutine(SecondsOfGoldenFade, (time, _) => figure.Color = Color.White.WithAlpha(1 - time));
        else
            yield return Wait.Seconds(Motions.Panel);
        PoolHandler.Instance.StoreObject(Object);
    }
}
