namespace Ondrel;

/// <summary>A badge on the upper edge of a die: what its player has to know before the turn ends.</summary>
public sealed class DieMark : Component
{
    private const float SecondsToFade = .2f,
        Scale = 1.05f;

    /// <summary>Above the painted die and its face.</summary>
    private const int Order = 9;

    private static readonly Vector3 LeftCorner = new(-.42f, .56f, 0),
        RightCorner = new(.49f, .59f, 0);

    private Func<bool> isWorn = null!;
    private DiceModel model = null!;
    private SpriteRenderer badge = null!;
    private float shown;

    public static void AddTo(DiceInstance die, DiceModel model)
    {
        Add(model, "hand-icons/kept", LeftCorner, () => StaysInHand(die));
        Add(model, "hand-icons/must", RightCorner, () => MustBeUsed(die));
        Add(model, "hand-icons/idle", RightCorner, () => IsIdle(die));
    }

    private static bool StaysInHand(DiceInstance die) =>
        die is { DisableDiscard: true, DiceOwnerEnum: DiceOwnerEnum.PLAYER } && IsRead(die);

    private static bool MustBeUsed(DiceInstance die) =>
        die is { ActionEnabled: true, DiceOwnerEnum: not DiceOwnerEnum.ENEMY } && IsRead(die) && die.ActionFace.HoldsUpTurn;

    private static bool IsIdle(DiceInstance die) => die is { ActionEnabled: true, DiceVisuals.DiceModel.IsDark: true } && IsRead(die);

    /// <summary>Until a throw is over, the die still counts as showing what it has rolled before.</summary>
    private static bool IsRead(DiceInstance die) =>
        die is { HideDiceFace: false, DiceState: not (DiceState.WaitingToBeRolled or DiceState.Rolling) };

    private static void Add(DiceModel model, string picture, Vector3 place, Func<bool> isWorn)
    {
        var corner = model.Front.Object.NewChild("Mark");
        corner.Transform.LocalPosition = place;
        corner.Transform.LocalScale = new(Scale);
        var badge = corner.Add<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = Gallery.Shared.Find(picture);
            renderer.Order = Order;
        });
        corner.Add<DieMark>(mark =>
        {
            mark.isWorn = isWorn;
            mark.model = model;
            mark.badge = badge;
        });
    }

    /// <summary>Dice are pooled, and this one may have been stored with its mark.</summary>
    protected override void OnActivated()
    {
        shown = 0;
        badge.SetAlpha(0);
    }

    protected override void LateStep()
    {
        shown = Math.Clamp(shown + (isWorn() ? 1 : -1) * World.Clock.Delta / SecondsToFade, 0, 1);
        // A die that tumbles has no corner to wear the mark on.
        badge.SetAlpha(shown * model.Resting.Alpha);
    }
}
