namespace Ondrel;

/// <summary>What the player can use. Keys and pads go from one control to the next as they stand on the screen.</summary>
public sealed partial class Box
{
    private const float ControlHeight = 56;

    /// <summary>A screen has one primary button at most. It is gold, and says what to do next.</summary>
    public Button Button(string key, Action? act = null, bool isPrimary = false)
    {
        var button = Placed(Object.NewButton(key, 0, 0, isPrimary: isPrimary));
        button.Object.Localize();
        if (act is not null)
            button.OnClick.Add(act);
        return button;
    }

    /// <summary>A square button with a picture in place of a word.</summary>
    public Button IconButton(string picture, Action act, float size = ControlHeight)
    {
        var button = Placed(Object.NewButton("", 0, 0, size, size));
        button.Object.Name = picture;
        new Box(button.Object).Picture(picture).Rect.Stretch(size / 5);
        button.OnClick.Add(act);
        return button;
    }

    /// <summary>Makes the whole box a button, such as a card or a portrait. What is in the box shows its state itself.</summary>
    public Button AsButton(Action act)
    {
        Object.Add<HitRect>();
        var button = Object.NewControl<Button>();
        button.OnClick.Add(act);
        return button;
    }

    /// <summary>A box to tick, beside a word that says whether it is on.</summary>
    public Toggle Switch()
    {
        var toggle = Placed(Object.NewToggle());
        var word = toggle.Object.Localize().GetBelow<LocalizedLabel>(withInactive: true)!;
        word.Key = "Off";
        toggle.OnShown.Add(isOn => word.Key = isOn ? "On" : "Off");
        return toggle;
    }

    public Slider Slider() => Placed(Object.NewSlider());

    /// <summary>A drop-down. Without keys, its options come from whoever knows them.</summary>
    public DropDown Choice(params string[] keys)
    {
        var choice = Placed(Object.NewDropDown());
        if (keys.Length > 0)
            choice.Object.Add<DropdownLocalizer>(localizer => localizer.DropdownOptions = keys);
        return choice;
    }

    /// <summary>A line with a name at its left. What is added to it stands at the right end.</summary>
    public Box Line(string key)
    {
        var line = Row().Sized(height: ControlHeight);
        line.Object.Name = key;
        line.Text(key).Left().Grows();
        return line;
    }

    /// <summary>A row of a list: an icon, and a name that the code writes.</summary>
    public ListRow Entry(string name, Sprite? icon, Action? chosen = null) => ListRow.Add(Row(Gaps.Lines), name, icon, chosen);

    /// <summary>Tabs on a ring, from two to five. The first is open.</summary>
    public Tabs Tabs(params ReadOnlySpan<string> keys) => Ondrel.Tabs.Add(Area(), keys);

    /// <summary>The control asks for the size in which it was built.</summary>
    private T Placed<T>(T control)
        where T : Control
    {
        var size = control.Rect.Size;
        Place(control.Rect).Sized(size.X, size.Y);
        return control;
    }
}
