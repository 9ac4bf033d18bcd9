namespace Tallbrook;

/// <summary>Ties a bar that counts from the top down to a scroll view, which counts from the bottom up.</summary>
public sealed class ScrollWithSliderFixed : Component
{
    public ScrollView Rect { get; set; } = null!;

    public ValueControl<float> ScrollSlider { get; set; } = null!;

    protected override void OnActivated()
    {
        ScrollSlider.OnValueChanged.Add(Scroll);
        Rect.OnValueChanged.Add(ShowPosition);
    }

    protected override void OnDeactivated()
    {
        ScrollSlider.OnValueChanged.Remove(Scroll);
        Rect.OnValueChanged.Remove(ShowPosition);
    }

    private void Scroll(float value) => Rect.Position = 1 - value;

    private void ShowPosition(float position) => ScrollSlider.SetValueWithoutNotify(1 - position);
}
