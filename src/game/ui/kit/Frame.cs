using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel;

/// <summary>The pieces that stand in the same place on every screen.</summary>
public static class Frame
{
    /// <summary>The room between a page's header and its foot.</summary>
    public const float PageTop = 184,
        PageWidth = 1824,
        PageHeight = 784;

    /// <summary>The foot of the picture.</summary>
    public const float PromptsY = 1030;

    /// <summary>From the title. Each picture knows its own place.</summary>
    private static readonly string[] Night = ["title/stars", "title/corals-left", "title/corals-right"];

    extension(Screen screen)
    {
        /// <summary>Hides the scene behind the night sky.</summary>
        public Screen Sky()
        {
            var sky = screen.Content.NewRect("Sky", 0, 0, 1920, 1080).Object;
            sky.SiblingIndex = 0;
            sky.NewSky("frame/night").IsPointerTarget = true;
            foreach (var picture in Night)
                sky.NewPicture(picture).Pivoted();
            var chart = sky.NewPicture("title/chart", 0, -80);
            chart.Transform.LocalScale = new(1.72f);
            chart.SetAlpha(.45f);
            chart.Object.SiblingIndex = 1;
            return screen;
        }

        /// <summary>Darkens the scene, which can't be clicked any more.</summary>
        public Screen Veil(float alpha = .72f)
        {
            var veil = screen.Content.NewCover("Veil");
            veil.Add<Plain>(plain => plain.Color = Colors.Night.WithAlpha(alpha));
            veil.SiblingIndex = 0;
            return screen;
        }

        /// <summary>The name of a page, at the upper left.</summary>
        public Screen Header(string key)
        {
            screen.At(56, 48, 480, 84).Title(key).Left();
            return screen;
        }

        /// <summary>
        /// What a screen of a run asks of the player, in the middle below the upper bar. Without a key, the code writes it.
        /// </summary>
        /// <param name="x">The middle of what it stands over.</param>
        public Label Heading(string? key = null, float x = 960) => screen.Around(x, 128, 1400, 80).Heading(key);

        /// <summary>How much of a page's things the player has found, at the upper right.</summary>
        public Label Count() => screen.CountPlace().Value(size: 32).Bold().Inked().Right();

        /// <summary>For a count that has a word beside it.</summary>
        public Box CountPlace() => screen.At(1464, 64, 400, 60);

        /// <summary>The panel of a page that has only one.</summary>
        public Box WholePanel() => screen.At(Gaps.Margin, PageTop, PageWidth, PageHeight).Panel();

        /// <summary>The left panel of a page, beside <see cref="Card"/>.</summary>
        public Box ListPanel() => screen.At(Gaps.Margin, PageTop, 700, PageHeight).Panel();

        /// <summary>The parchment on which a page shows what was chosen in its list.</summary>
        public Box Card() => screen.CardPlace().Leaf();

        /// <summary>For a card that brings its own parchment.</summary>
        public Box CardPlace() => screen.At(788, PageTop, 1084, PageHeight);

        /// <summary>A page's tabs, above its panel. There is room for four, whose ring falls further.</summary>
        public Tabs Tabs(params ReadOnlySpan<string> keys) =>
            screen.Around(960, keys.Length > 3 ? 90 : 108, 1000, 160).Column(0).Tabs(keys);

        /// <summary>
        /// The way out at the lower left, which Escape takes as well. It closes the screen unless it is told what else to do.
        /// </summary>
        public Button BackButton(Action? act = null, string key = "Back")
        {
            screen.Back = screen.At(Gaps.Margin, 996, 200, 60).Button(key, act ?? screen.Close).WithIcon("frame/chevron-left");
            return screen.Back;
        }

        /// <summary>What the keys or the pad's buttons do here, at the foot of the picture. With a mouse the row is not seen.</summary>
        public Box Prompts(params ReadOnlySpan<(InputAction Action, string Key)> prompts) => screen.Prompts(x: 960, prompts);

        /// <param name="x">The middle of the row, where a panel stands in its usual place.</param>
        public Box Prompts(float x, params ReadOnlySpan<(InputAction Action, string Key)> prompts) =>
            screen.Around(x, PromptsY, 0, 56).Prompts(prompts);

        /// <summary>A row that decides itself what it says.</summary>
        public T PromptRow<T>(float x, float y = PromptsY, Action<T>? setUp = null)
            where T : JoystickKeyboardGlyphPanelBase, new() =>
            JoystickKeyboardGlyphPanelBase.Add(screen.Around(x, y, 0, 56).PromptStrip(), places: 4, setUp);
    }
}
