using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel;

/// <summary>Two arrows that step through a list. Each fades away at its end of the list.</summary>
public sealed class PagingArrows(PageArrow previous, PageArrow next)
{
    public Button PreviousButton => previous.Button;

    public Button NextButton => next.Button;

    public bool IsEnabledPreviousButton => PreviousButton.Interactable;

    public bool IsEnabledNextButton => NextButton.Interactable;

    /// <param name="reach">From the middle of the parent to each arrow.</param>
    public static PagingArrows Add(SceneObject parent, float reach, Action previous, Action next) =>
        new(
            PageArrow.Add(parent, -reach, InputAction.LeftShoulder, previous),
            PageArrow.Add(parent, reach, InputAction.RightShoulder, next)
        );

    /// <summary>The item that many places on, reading row by row; none beyond the ends.</summary>
    public static T? Neighbour<T>(IReadOnlyList<IReadOnlyList<T>> rows, T? item, int way)
        where T : class
    {
        List<T> items = [.. rows.SelectMany(static row => row)];
        var index = item is null ? -1 : items.IndexOf(item);
        return index < 0 ? null : items.ElementAtOrDefault(index + way);
    }

    public void Show(bool hasPrevious, bool hasNext)
    {
        previous.Fade(hasPrevious);
        next.Fade(hasNext);
    }

    public void ShowFor<T>(IReadOnlyList<IReadOnlyList<T>> rows, T item)
        where T : class => Show(hasPrevious: Neighbour(rows, item, -1) is not null, hasNext: Neighbour(rows, item, 1) is not null);

    /// <summary>For the pad. An arrow that has faded away does nothing.</summary>
    public void PressPrevious()
    {
        if (IsEnabledPreviousButton)
            PreviousButton.Click();
    }

    /// <inheritdoc cref="PressPrevious"/>
    public void PressNext()
    {
        if (IsEnabledNextButton)
            NextButton.Click();
    }

    /// <summary>The signs of the pad's shoulder buttons.</summary>
    public void FadeGlyphs(bool value)
    {
        previous.FadeGlyph(value);
        next.FadeGlyph(value);
    }
}
