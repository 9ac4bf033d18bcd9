/*
 * Builds the credits, a column of names that rolls through a masked window under the logo, once as
 * a screen of the menus and once as a template for the ending. Both ways go through Fill, which
 * makes the CreditsCanvas, the logo and the names, and then set what differs: the fade group, the
 * background and the logo's place. CreditsCanvas gets the references it needs to move the column.
 * The fade group of the whole canvas is not set by Fill, so a caller has to assign it.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Scenes;

/// <summary>Who made the game, and whose work it stands on.</summary>
public static class CreditsScreen
{
    /// <summary>The names are seen from here down to the foot of the picture.</summary>
    private const float WindowTop = 224,
        StartHeight = 420,
        Width = 1100;

    /// <summary>The ending's last picture leaves the logo at this height and in this scale.</summary>
    private const float EndingLogoY = 220,
        EndingLogoScale = 1.05f;

    private static readonly string[] Crafts = ["CreditsDesign", "CreditsCode", "CreditsArt", "CreditsSound", "CreditsWords"];

    /// <summary>
    /// Roles are text keys, shown through Text like the crafts above. Names and licences are shown
    /// as they stand, through Value.
    /// </summary>
    private static readonly (string Role, (string Name, string Licence)[] Works)[] Borrowed =
    [
        (
            "CreditsPackages",
            [
                (".NET", "MIT"),
                ("raylib, Raylib-cs", "zlib"),
                ("Skia", "BSD 3-Clause"),
                ("FreeType", "FTL"),
                ("HarfBuzz", "Old MIT"),
                ("SkiaSharp, HarfBuzzSharp", "MIT"),
                ("Jitter2", "MIT"),
                ("SmartFormat, ZString", "MIT"),
            ]
        ),
        ("CreditsFonts", [("URW P052", "AGPL 3.0 with font exception"), ("Noto Serif CJK", "SIL OFL 1.1"), ("Open Sans", "SIL OFL 1.1")]),
    ];

    /// <summary>Lies over the ending's last picture, which stays in sight.</summary>
    public static Template FinalCutsceneTemplate { get; } = new("FinalCutsceneCredits", static thing =>
        {
            var canvas = Widgets.NewScreen("Credits", Layers.Credits, thing);
            var background = canvas.NewSky("frame/night");
            background.SetAlpha(0);
            var credits = Fill(thing, canvas);
            credits.BackgroundImage = background;
            credits.CreditsCanvasFadeCanvasGroup = canvas.Add<FadeCanvasGroup>();
            // The pivot hangs from the picture's upper edge, so with a height of 440 its middle,
            // where the logo sits, lies 220 below that edge.
            credits.OndrelLogoPivot.SizeDelta = new(1920, 2 * EndingLogoY);
            // The picture inside is already enlarged by LogoEnlargement. Dividing by it here makes
            // the two scales multiply to exactly 1.05, the size at which the ending left the logo.
            credits.OndrelLogo.LocalScale = new(EndingLogoScale / LogoEnlargement(credits));
        });

    public static CreditsCanvas Add()
    {
        var screen = Screen.Over("Credits", Layers.Credits).Veil(.35f).Sky();
        // The menus are switched off only when the credits cover them fully, and on again before
        // the credits begin to fade, so they are ready as they come into sight. Without a menu
        // group nothing happens.
        screen.Fade.OnFadeInEnd.Add(static () => MenuManagerCanvasGroup.InstanceOrNull?.DisableAllMenus());
        screen.Fade.OnFadeOutStarted.Add(static () => MenuManagerCanvasGroup.InstanceOrNull?.EnableAllMenus());
        var credits = Fill(screen.Object, screen.Content);
        credits.CreditsCanvasFadeCanvasGroup = screen.Fade;
        credits.CreditsCanvasInfosFadeCanvasGroup.StartFadeCanvasEnabledAndWithFullAlpha = true;
        screen.BackButton(credits.OnCreditsBackButtonPressed);
        // The select button speeds the names up here, and must not press Back.
        screen.Back!.IsFocusable = false;
        screen.Prompts(x: 1660, (InputAction.Select, "CreditsFaster"), (InputAction.Cancel, "Back"));
        return credits;
    }

    /// <summary>
    /// The owner carries the CreditsCanvas, while everything visible goes under the picture. In the
    /// menus these are the screen's object and its content.
    /// </summary>
    private static CreditsCanvas Fill(SceneObject owner, SceneObject picture)
    {
        var credits = owner.Add<CreditsCanvas>();
        AddLogo(credits, picture);

        var names = picture.NewRect("Names", 0, 0, 1920, 1080).Object;
        credits.CreditsCanvasInfosFadeCanvasGroup = names.Add<FadeCanvasGroup>();
        // Heights count up from the middle here, so 540 - 224 + 8 = 324 puts the rule 8 above the
        // window's upper edge.
        names.NewPicture("interface/rule", 0, 540 - WindowTop + 8);
        var window = new Box(names).At(960 - Width / 2, WindowTop, Width, 1080 - WindowTop);
        window.Object.Add<Mask>();

        // Heights count from so far below the window's top that the roll ends just as its last line has left.
        var origin = window.At(Width / 2, credits.OffsetHeight, 0, 0).Object;
        // Marks the height at which the column starts, the same 420 above the origin that the
        // holder gets below. Change both together.
        credits.ResetTransform = origin.NewRect("Start", 0, StartHeight);
        var holder = origin.NewRect("Column", 0, 0, Width, 0);
        // With the pivot at the top, the column's first line stays at StartHeight while the fitter
        // lets the rest grow downward.
        holder.Pivot = new(.5f, 1);
        holder.AnchoredPosition = new(0, StartHeight);
        AddNames(new Box(holder.Object).Column(gap: 44));
        holder.Object.Add<SizeFitter>(static fitter => fitter.FitsHeight = true);
        credits.CreditsHolder = holder;
        return credits;
    }

    private static void AddLogo(CreditsCanvas credits, SceneObject picture)
    {
        var pivot = new Box(picture).At(960, 0, 0, 0).Rect;
        pivot.Pivot = new(.5f, 1);
        var logo = pivot.Object.NewPicture("title/logo").Pivoted();
        credits.OndrelLogoPivot = pivot;
        // The logo is made under the pivot first because its width is needed here. This holder
        // keeps that unscaled width, which LogoEnlargement reads, so it must be assigned before
        // the scale is set below.
        credits.OndrelLogo = pivot.Object.NewRect("Logo", 0, 0, logo.Rect.Size.X, 0);
        logo.Object.SetParent(credits.OndrelLogo.Object);
        // When the holder is scaled to FinalLogoScale, the width comes to FinalLogoSize.X, since
        // the enlargement has that scale divided out. For example, 800 / 2 / 200 gives 2, and 200
        // × 2 × 2 is 800 again.
        logo.Transform.LocalScale = new(LogoEnlargement(credits));
    }

    /// <summary>At rest, the letters are as wide as their place.</summary>
    private static float LogoEnlargement(CreditsCanvas credits) =>
        credits.FinalLogoSize.X / credits.FinalLogoScale / credits.OndrelLogo.Size.X;

    /// <summary>
    /// The thanks must stay last, as the roll ends with the column's last line.
    /// </summary>
    private static void AddNames(Box column)
    {
        var made = column.Column(gap: 4);
        foreach (var craft in Crafts)
            made.Text(craft).Soft().Inked();
        made.Text("CreditsFounders", TextSizes.Head).Inked();
        foreach (var (role, works) in Borrowed)
        {
            var block = AddRole(column, role);
            foreach (var (name, licence) in works)
            {
                var line = block.Row(Gaps.Lines);
                line.Value(name, TextSizes.Head).Inked();
                line.Value(licence).Soft().Inked();
            }
        }
        column.Text("CreditsThanks", TextSizes.Head).Bold().Gold().Inked();
    }

    /// <summary>
    /// The works go into the returned block, close under their role with a gap of 4, while the
    /// outer column's 44 parts one role from the next.
    /// </summary>
    private static Box AddRole(Box column, string key)
    {
        var block = column.Column(gap: 4);
        block.Text(key).Soft().Inked();
        return block;
    }
}
