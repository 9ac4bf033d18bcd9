namespace Ondrel;

/// <summary>One choice of an offer or a shop. A press selects it, and the screen's confirm button gives the selected one.</summary>
public abstract class RewardButton : Component, IPointerPress
{
    public float OutlineBrightness { get; } = 1;

    /// <summary>The outline that shines while the choice is selected.</summary>
    public Image? Frame { get; set; }

    public bool Selected { get; protected set; }

    /// <summary>What keys and pads reach the choice by.</summary>
    public Button Button { get; private set; } = null!;

    protected static RewardChannels Channels => RewardChannels.Current;

    protected abstract bool CanBeSelected { get; }

    /// <summary>Gives a card its <see cref="Frame"/>.</summary>
    public void AddRim()
    {
        Frame = Object.NewPlate("offers/rim", new(-30));
        Frame.IsPointerTarget = false;
        Frame.Object.Add<LayoutElement>(static element => element.IsIgnored = true);
        SetOutlineBrightness(0);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (Button.IsUsable)
            Press();
    }

    public void OnPointerUp(PointerEvent pointer) { }

    public virtual void Press()
    {
        if (!CanBeSelected)
            return;
        Selected = true;
        SetOutlineBrightness(OutlineBrightness);
        Channels.OnRewardButtonPressed.Raise(Object);
    }

    /// <summary>Every choice hears it: what one costs changes the prices of the others.</summary>
    public void OnConfirmRewardButtonPressed()
    {
        var isChosen = Selected;
        Deselect();
        if (isChosen)
            Take();
        Object.Get<ShopItemInstance>()?.ConfirmShopItemButtonPressedUpdateCosts();
    }

    public virtual void SetOutlineBrightness(float value) => Frame?.SetAlpha(value);

    public void Deselect()
    {
        Selected = false;
        SetOutlineBrightness(0);
    }

    public void OnRewardButtonPressedListener(SceneObject pressed)
    {
        if (pressed != Object)
            Deselect();
    }

    public virtual void OnSkipRewardButtonPressed() => Deselect();

    public virtual void OnShuffleRewardButtonPressed() => Deselect();

    public virtual void OnCloseShopButtonPressed() => Deselect();

    public void OnSwitchBetweenSentinelUpgradeAndNewSentinelButtonPressed() => Deselect();

    /// <summary>The player has confirmed this very choice.</summary>
    protected abstract void Take();

    protected override void Wake()
    {
        Button = Object.Get<Button>() ?? Object.NewControl<Button>();
        // The screen's own handler sounds the click.
        Button.UseSound = null;
        Object
            .When(Button.OnClick, PressByKey)
            .When(Channels.OnRewardButtonPressed, OnRewardButtonPressedListener)
            .When(Channels.OnConfirmRewardButtonPressed, OnConfirmRewardButtonPressed)
            .When(Channels.OnSkipRewardButtonPressed, OnSkipRewardButtonPressed)
            .When(Channels.OnShuffleRewardButtonPressed, OnShuffleRewardButtonPressed)
            .When(Channels.OnCloseShopButtonPressed, OnCloseShopButtonPressed);
    }

    /// <summary>The mouse has pressed already when its click is complete.</summary>
    private void PressByKey()
    {
        if (!Selected)
            Press();
    }
}
