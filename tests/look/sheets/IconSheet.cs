using System.Numerics;
using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>The icons of all actions and effects, then everything else that is painted for dice and the interface.</summary>
internal static class IconSheet
{
    /// <summary>In the smallest window, in pixels; the bar of blessings is full.</summary>
    public const int SmallestEffect = 20,
        SmallestFace = 24,
        SmallestBlessing = 28;

    private const float Cell = 120;

    /// <summary>Figures have their own sheet, and sceneries are seen where they are used.</summary>
    private static readonly string[] files =
    [
        "icons/",
        "dice/",
        "effects/",
        "interface/",
        "controls/",
        "battle/",
        "meter/",
        "rewards/",
        "map/",
        "portraits/",
        "particles/",
    ];

    /// <summary>Those with blanks, filled in one way or another.</summary>
    private static readonly string[] examples =
    [
        "dice/die:starter:purify:2",
        "dice/die:safe:ward:4",
        "dice/die:balanced:chakram:3",
        "dice/die:risky:flame:6",
        "dice/die:epic:comet:7",
        "dice/die:enchantment:star:4",
        "dice/die:purification:purify:5",
        "dice/die:tactical:ward:3",
        "dice/die:debug:gear:9",
        "dice/die:hex:swirl:5",
        "dice/die:enemy:blight:3",
        "dice/die:sentinel:gear:2",
        "rewards/tile:safe:ward:4",
    ];

    public static void Fill(Sheet sheet, Words words)
    {
        var assets = World.Current.Assets;
        AddSmall(sheet, assets.All<BattleAction>().Select(static action => action.BattleActionSprite), SmallestFace);
        foreach (var action in assets.All<BattleAction>())
            Add(sheet, action.Name, action.BattleActionSprite);
        sheet.NewRow();
        AddSmall(sheet, assets.All<Effect>().Select(static effect => effect.EffectSprite), SmallestEffect);
        foreach (var effect in assets.All<Effect>())
            Add(sheet, effect.Name, effect.EffectSprite);
        sheet.NewRow();
        foreach (var name in examples)
            Add(sheet, name, Gallery.Shared.Find(name));
        foreach (var file in files)
        {
            sheet.NewRow();
            foreach (var picture in Gallery.Shared.Pictures.Where(picture => picture.Sprite.Name.StartsWith(file)))
                Add(sheet, picture.Sprite.Name[file.Length..], picture.Sprite);
        }
    }

    /// <summary>Every blessing at its smallest, then enlarged, then as the telescope shows it.</summary>
    public static void FillWithBlessings(Sheet sheet, Words words)
    {
        var blessings = World.Current.Assets.All<OmenData>().Where(static blessing => !blessing.DifficultyLevelOmenData).ToList();
        AddSmall(sheet, blessings.Select(static blessing => blessing.OmenSprite), SmallestBlessing);
        foreach (var blessing in blessings)
            Add(sheet, blessing.OmenID, blessing.OmenSprite);
        sheet.NewRow();
        foreach (var blessing in blessings)
            Add(sheet, blessing.OmenID, blessing.OmenLargeSprite);
    }

    /// <summary>As small as they ever get, where any two must be told apart.</summary>
    private static void AddSmall(Sheet sheet, IEnumerable<Sprite?> icons, int size)
    {
        foreach (var icon in icons)
            sheet.Add("", size + 4, size, place => Show(place, icon, size));
        sheet.NewRow();
    }

    private static void Add(Sheet sheet, string name, Sprite? sprite) =>
        sheet.Add(name, Cell, Cell, place => Show(place, sprite, Cell - 16));

    private static void Show(SceneObject place, Sprite? sprite, float size)
    {
        if (sprite is null)
            return;
        var scale = MathF.Min(2, size / MathF.Max(sprite.Size.X, sprite.Size.Y));
        place.Transform.LocalScale = new(scale);
        place.Transform.Position -=
            new Vector3((.5f - sprite.Pivot.X) * sprite.Size.X, (.5f - sprite.Pivot.Y) * sprite.Size.Y, 0) * scale / 100;
        place.Add<SpriteRenderer>(renderer => renderer.Sprite = sprite);
    }
}
