namespace Ondrel;

/// <summary>One place of an action for a key or a button: shows what is bound there, and is pressed to change it.</summary>
public sealed class InputGridFieldButtonControlMapperManager : Component
{
    private Label none = null!;

    public ControllerType ControllerType { get; private set; }

    public int ActionId { get; private set; }

    public Pole Pole { get; private set; }

    /// <summary>Which of the action's bindings on that controller stands here.</summary>
    public int Index { get; private set; }

    /// <summary>What is bound here.</summary>
    public ActionElementMap? Binding { get; private set; }

    public Button Button { get; private set; } = null!;

    public ZoomableInstance ZoomableInstance { get; private set; } = null!;

    private JoystickKeyboardGlyph Glyph { get; set; } = null!;

    /// <param name="pole">The direction of the action.</param>
    public static InputGridFieldButtonControlMapperManager Add(
        Box place,
        ControllerType controllerType,
        int actionId,
        Pole pole,
        int index,
        Action<InputGridFieldButtonControlMapperManager> clicked
    )
    {
        place.Row(0).On("frame/well", default);
        var field = place.Object.Add<InputGridFieldButtonControlMapperManager>();
        (field.ControllerType, field.ActionId, field.Pole, field.Index) = (controllerType, actionId, pole, index);
        field.Button = place.AsButton(() => clicked(field));
        place.Object.NewHoverLight().Object.Add<LayoutElement>(static light => light.IsIgnored = true);
        field.none = place.Value("–").Soft();
        field.Glyph = place.Glyph((InputConsts.Action)actionId);
        field.Glyph.Action = null;
        // Grown, the button would be cut off at the edge of the list.
        field.ZoomableInstance = place.Object.Add<ZoomableInstance>(static hover => hover.ZoomScale = 1);
        place.Object.Hovers(field.ZoomableInstance);
        return field;
    }

    public void UpdateButton(ActionElementMap? binding)
    {
        Binding = binding;
        none.Object.SetActive(binding is null);
        Glyph.SetActiveGlyph(binding is not null);
        if (binding is not null)
            Glyph.SetGlyph(binding);
    }
}
