namespace Ondrel.Scenes;

/// <summary>What the story's pictures are made of. Places are pixels from the upper left of a picture of 1920 by 1080.</summary>
public static class Staging
{
    private const float SkySize = 8,
        GlowRadius = 32;

    private static readonly Color Sepia = Color.Hex("#A8743F");

    public static Vector3 Place(float x, float y) => new((x - 960) / 100, (540 - y) / 100, 0);

    public static Character Hero(string name) => AssetsReference.Asset<Character>(name);

    public static Clip ClipNamed(string name) => AssetsReference.Asset<Clip>(name);

    /// <summary>The panel at the foot of a picture, unseen at first.</summary>
    public static (LocalizedLabel Text, CanvasGroup Group) AddCaption(SceneObject screen, string key)
    {
        var panel = new Box(screen).At(300, 920, 1320, 132);
        var group = panel.Object.Add<CanvasGroup>(static group =>
        {
            group.Alpha = 0;
            group.BlocksPointer = false;
        });
        panel.Object.NewPlate("interface/panel", Widgets.Overhang);
        return (panel.At(36, 10, 1248, 112).Text(key, 40).Object.Get<LocalizedLabel>()!, group);
    }

    /// <summary>The row at the upper right in which the mouse finds its way past a cutscene.</summary>
    public static Box AddCorner(SceneObject screen) => new Box(screen).At(1072, 40, 800, 60).Row(Gaps.Padding).Aligned(1, .5f);

    /// <summary>Takes the corner's place for keys and pads.</summary>
    public static SkipButtonJoystickKeyboardGlyph AddSkipRing(SceneObject screen) =>
        SkipButtonJoystickKeyboardGlyph.Add(new Box(screen).At(1072, 28, 800, 84));

    /// <summary>Makes a picture look drawn on a page. The action that is given back takes how far, from 0 to 1.</summary>
    public static Action<float> Engraver(SceneObject thing)
    {
        var block = new PropertyBlock();
        block.SetColor("_TweenColor", Sepia);
        foreach (var sprite in thing.AllBelow<SpriteRenderer>(withInactive: true))
            sprite.Apply(block);
        return share => block.SetFloat("_TextTween", share);
    }

    extension(SceneObject view)
    {
        public SceneObject Spot(string name, float x, float y, float size = 1, bool isMirrored = false)
        {
            var spot = view.NewChild(name);
            spot.Transform.LocalPosition = Place(x, y);
            spot.Transform.LocalScale = new(isMirrored ? -size : size, size, 1);
            return spot;
        }

        public SpriteRenderer Put(string picture, float x = 960, float y = 540, float size = 1, float alpha = 1) =>
            view.Spot(picture, x, y, size)
                .Add<SpriteRenderer>(sprite =>
                {
                    sprite.Sprite = Gallery.Shared.Find(picture);
                    sprite.SetAlpha(alpha);
                });

        public SpriteRenderer PutSky(string sky) => view.Put("story/" + sky, size: SkySize);

        /// <summary>The stars, and the chart that turns among them round a point.</summary>
        public void PutHeavens(float x, float y, float size, float alpha = .7f)
        {
            view.Put("title/stars").Object.NewParticles("TitleGlints");
            view.Put("title/chart", x, y, size, alpha).Object.Add<Turning>(static turn => turn.DegreesPerSecond = -1.2f);
        }

        public SpriteRenderer PutGlow(Color color, float x, float y, float radius)
        {
            var glow = view.Put("particles/soft", x, y, radius / GlowRadius);
            glow.Color = color;
            return glow;
        }

        public void PutWorld(Character hero, float x, float y, float size)
        {
            view.Put(hero.PlanetMistSprite!.Name, x, y, size * 6.8f, alpha: .7f);
            view.Put(hero.PlanetSprite!.Name, x, y, size);
        }

        /// <summary>A figure by its feet.</summary>
        public FigureRenderer PutFigure(string figure, string clip, float x, float y, float size, bool isMirrored = false)
        {
            var body = view.Spot(figure, x, y, size, isMirrored).Add<FigureRenderer>(body => body.FigureName = figure);
            body.Play(ClipNamed(clip), isLooping: true);
            body.Time = body.World.Random.Looks.Float(0, 2);
            return body;
        }

        public FigureRenderer PutHero(Character hero, float x, float y, float size, bool isMirrored = false)
        {
            view.Put("props/shadow", x, y, size * .55f, alpha: .7f);
            var body = view.PutFigure(hero.AnimationData!.Figure, hero.AnimationData.IdleClip.Name, x, y, size, isMirrored);
            body.LooksRight = hero.AnimationData.LooksRight;
            return body;
        }

        /// <summary>A figure as it stands in the sky, with its stars.</summary>
        public CanvasGroup PutSign(string figure, float x, float y, float size, bool isMirrored = false)
        {
            var sign = view.Spot(figure + "/sign", x, y, size, isMirrored);
            var body = sign.NewChild("Floating");
            body.Add<Swaying>(static sway => sway.Reach = new(.04f, .07f));
            body.NewSprite(figure + "/sign");
            body.NewSprite(Widgets.StarsOf(figure))
                .Add<Shimmering>(static shimmer =>
                {
                    shimmer.Alpha = new(.65f, 1);
                    shimmer.Seconds = 3;
                });
            return sign.Add<CanvasGroup>();
        }
    }

    extension(Timeline timeline)
    {
        public void Fade(IColored thing, float start, float seconds, float from = 0, float to = 1) =>
            timeline.During(start, seconds, way => thing.Color = thing.Color.WithAlpha(float.Lerp(from, to, way)));

        public void Fade(CanvasGroup group, float start, float seconds, float from = 0, float to = 1) =>
            timeline.During(start, seconds, way => group.Alpha = float.Lerp(from, to, way));

        /// <summary>The thing ends where it stands now.</summary>
        public void Arrive(Transform thing, float start, float seconds, Vector2 fromAway, Ease ease = Ease.InOutSine)
        {
            var end = thing.LocalPosition;
            var offset = new Vector3(fromAway.X, -fromAway.Y, 0) / 100;
            timeline.During(start, seconds, way => thing.LocalPosition = end + offset * (1 - way), ease);
        }

        /// <summary>The thing ends as large as it is now.</summary>
        public void Grow(Transform thing, float start, float seconds, Vector2 fromShare = default, Ease ease = Ease.OutCubic)
        {
            var end = thing.LocalScale;
            var begin = end * new Vector3(fromShare, 1);
            timeline.During(start, seconds, way => thing.LocalScale = Vector3.Lerp(begin, end, way), ease);
        }

        public void Turn(Transform thing, float start, float seconds, float from, float to, Ease ease = Ease.InOutSine) =>
            timeline.During(start, seconds, way => thing.LocalAngles = new(0, 0, float.Lerp(from, to, way)), ease);

        public void Sound(float start, string name)
        {
            var sound = AssetsReference.Asset<SoundEvent>(name);
            timeline.At(start, () => SFXHandler.InstanceOrNull?.PlaySFX(sound));
        }

        /// <summary>The figure plays a clip once, and then loops another.</summary>
        public void Perform(FigureRenderer body, string clip, float start, Clip loop)
        {
            var once = ClipNamed(clip);
            timeline.At(start, () => body.Play(once, isLooping: false)).At(start + once.Seconds, () => body.Play(loop, isLooping: true));
        }

        public void Cheer(FigureRenderer body, Character hero, float start) =>
            timeline.Perform(body, "Cheer", start, hero.AnimationData!.IdleClip);
    }

    extension(Tableau tableau)
    {
        public void Burst(float start, Vector3 place, string effect = "StoryFlash")
        {
            var burst = tableau.View.NewChild(effect);
            burst.Transform.LocalPosition = place;
            burst.SetActive(false);
            burst.NewParticles(effect);
            // A picture that is switched on once more only shows its last moment.
            tableau.During(0, 0, _ => burst.SetActive(false)).At(start, () => burst.SetActive(true));
        }

        /// <summary>A streak of light and stardust along a course. What flies at its head is put into the picture afterwards.</summary>
        /// <param name="stays">How much of the course stays lit in the end.</param>
        public void Comet(Course course, float start, float seconds, Color color, float width, Ease ease, float stays = 0)
        {
            var trail = tableau.View.NewChild("Trail").Add<Ribbon>(ribbon => ribbon.Course = course);
            trail.AddLine(color.WithAlpha(.2f), 0, width, tailAlpha: 0);
            trail.AddLine(color.WithAlpha(.3f), 0, width * .68f, tailAlpha: 0);
            trail.AddLine(Colors.GoldLight.WithAlpha(.6f), 0, width * .36f, tailAlpha: 0);
            trail.AddLine(Color.White, 0, width * .1f, tailAlpha: 0);
            var head = tableau.View.NewChild("Dust");
            head.NewParticles("StoryDust");
            var dust = head.GetBelow<ParticleSystem>(withInactive: true)!;
            tableau.During(
                start,
                seconds,
                way =>
                {
                    trail.Head = way;
                    head.Transform.LocalPosition = course.At(way);
                    dust.IsOpen = way is > 0 and < 1;
                },
                ease
            );
            tableau.During(start + seconds * .6f, seconds, way => trail.Tail = way * (1 - stays));
            if (stays == 0)
                tableau.Fade(trail.Object.Add<CanvasGroup>(), start + seconds * .8f, seconds * .6f, from: 1, to: 0);
        }

        /// <param name="below">How far the thing's own point lies below the course: a figure's feet hang below its middle.</param>
        public void Fly(Transform thing, Course course, float start, float seconds, Ease ease, float below = 0) =>
            tableau.During(start, seconds, way => thing.LocalPosition = course.At(way) - Vector3.UnitY * below / 100, ease);
    }
}
