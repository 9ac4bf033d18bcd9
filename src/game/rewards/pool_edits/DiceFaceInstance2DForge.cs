/*
 * Lets a face be picked for forging and previews the result on its own card. The forged values go
 * into a copy of the die, and the pair of old and copy is raised for the question and, later, for
 * whoever carries the change out. The cards share the channels: one pick locks them all, but only
 * the card with IsMeChosen reverts on a cancel or strikes on a confirm. Hiding the panel or
 * cancelling unlocks them.
 */
namespace Ondrel;

/// <summary>A face on a card of the forge. Picked, it shows what it would become until the player confirms or cancels.</summary>
public sealed class DiceFaceInstance2DForge : DiceFaceInstance2D
{
    private const float ShakeAmount = 12,
        ShakeDuration = .5f,
        DelayToVFX = .25f;

    /// <summary>
    /// What the card showed before the pick, for OnCancelForge to bring back.
    /// </summary>
    private DiceFace? oldFace;
    private Routine? shakeRoutine;
    private bool diceFaceChosen;

    public static new Template Template { get; } =
        NewTemplate<DiceFaceInstance2DForge>(nameof(DiceFaceInstance2DForge), static face => face.Build());

    public Button Button { get; private set; } = null!;

    public bool IsMeChosen { get; private set; }

    private static PoolEditChannels Channels => PoolEditChannels.Current;

    public void OnDiceFaceChosen()
    {
        // The lock is tested first, so a card pressed while the question is open neither shakes
        // nor sounds.
        if (diceFaceChosen || DiceFaceInstanceIsNonForgeableFace())
            return;
        IsMeChosen = true;
        var references = PoolEditReferences.Instance;
        var forged = references.ForgeDiceReward!.DiceFace;
        // Only the copy is changed, so the run's die keeps its face if the player cancels.
        var copy = Dice!.InstantiateDataAssetTryingToCopyDiceFacesModded();
        // The place of the face in the old die finds its match in the copy: index 2 there is index
        // 2 here. This needs the copy to keep the order of the faces.
        var face = copy.GetDiceFaces()[Dice.GetDiceFaceIndex(DiceFace)];
        face.BattleAction = forged.BattleAction;
        face.NewBattleAction = forged.BattleAction;
        face.ActionValue = forged.ActionValue;
        face.NewActionValue = forged.ActionValue;
        face.EnableSecondAction = false;
        face.KeepChanges = true;
        // Must precede the event, for ConfirmForgeDiceCanvas reads the picked card from here while
        // it is raised.
        references.SelectedTransform.Set(Transform);
        Channels.OnDiceFaceToForgeChosen.Raise([Dice, copy]);
        oldFace = DiceFace;
        Show(face);
    }

    /// <summary>A face that can't be forged over also refuses, with a shake and a sound.</summary>
    public bool DiceFaceInstanceIsNonForgeableFace()
    {
        if (DiceFace.IsForgeable)
            return false;
        // A shake still running is stopped first, so two never move the card at once.
        shakeRoutine?.Stop();
        SFXHandler.Instance.PlaySFX(AssetsReference.Asset<SoundEvent>("DieRefused"));
        shakeRoutine = Run(RoutineUtility.ShakeRoutineEnumerator(Transform, ShakeDuration, ShakeAmount));
        return true;
    }

    public void OnDiceFaceToForgeChosenListener(List<Dice> pair) => diceFaceChosen = true;

    public void OnHideForgeDicePoolCanvas()
    {
        diceFaceChosen = false;
        IsMeChosen = false;
    }

    public void OnCancelForge()
    {
        if (IsMeChosen)
            Show(oldFace!);
        OnHideForgeDicePoolCanvas();
    }

    public void OnDiceFaceToForgeConfirm(List<Dice> pair)
    {
        // The choice is tested now and not after the delay, so the strike still comes if the panel
        // has hidden and cleared the flags by then.
        if (IsMeChosen)
            this.Invoke(DelayToVFX, Strike);
    }

    private void Strike()
    {
        VFXHandler.Instance.SpawnVFX(AssetsReference.Asset<VisualEffect>("FaceForged").Template, Transform.Position);
        SFXHandler.Instance.PlaySFX(AssetsReference.Asset<SoundEvent>("AnvilRings"));
    }

    private void Show(DiceFace face)
    {
        DiceFace = face;
        UpdateDiceFace(CompendiumItemState.Discovered);
    }

    private void Build()
    {
        ZoomScale = 1.16f;
        Button = Object.NewControl<Button>();
        Object
            .When(Button.OnClick, OnDiceFaceChosen)
            .When(Channels.OnDiceFaceToForgeChosen, OnDiceFaceToForgeChosenListener)
            .When(Channels.OnDiceFaceToForgeConfirm, OnDiceFaceToForgeConfirm)
            .When(Channels.OnCancelForge, OnCancelForge)
            .When(Channels.OnHideForgeDiceOnPoolCanvas, OnHideForgeDicePoolCanvas);
    }
}
