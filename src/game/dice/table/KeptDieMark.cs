namespace Ondrel;

/// <summary>An hourglass on the corner of a die that will stay in the player's hand when the turn ends.</summary>
public sealed class KeptDieMark : Component
{
    private const float SecondsToFade = .2f,
        Scale = 1.05f;

    /// <summary>Above the painted die and its face.</summary>
    private const int Order = 9;

    private static readonly Vector3 Corner = new(-.42f, .56f, 0);

    private DiceInstance die = null!;
    private DiceModel model = null!;
    private SpriteRenderer badge = null!;
    private float shown;

    private bool IsKept => die is { DisableDiscard: true, DiceOwnerEnum: DiceOwnerEnum.PLAYER, HideDiceFace: false };

    public static void AddTo(DiceInstance die, DiceModel model)
    {
        var corner = model.Front.Object.NewChild("Kept");
        corner.Transform.LocalPosition = Corner;
        corner.Transform.LocalScale = new(Scale);
        var badge = corner.Add<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = Gallery.Shared.Find("hand-icons/kept");
            renderer.Order = Order;
        });
        corner.Add<KeptDieMark>(mark =>
        {
            mark.die = die;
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
        shown = Math.Clamp(shown + (IsKept ? 1 : -1) * World.Clock.Delta / SecondsToFade, 0, 1);
        // A die that tumbles has no corner to wear the mark on.
        badge.SetAlpha(shown * model.Resting.Alpha);
    }
}
