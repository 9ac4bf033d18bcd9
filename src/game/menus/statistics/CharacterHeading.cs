namespace Ondrel;

/// <summary>Begins a character's part of the statistics or the achievements, or the part that belongs to nobody.</summary>
public sealed class CharacterHeading
{
    private const float Height = 64;

    private readonly Image portrait;

    public CharacterHeading(Box parent)
    {
        var line = parent.Row(Gaps.Lines).Sized(height: Height);
        portrait = line.Portrait(Height);
        Title = line.Value(size: TextSizes.Head).Bold().Gold();
        line.SectionLine();
    }

    public Label Title { get; }

    /// <param name="commonTitle">Stands there without a character.</param>
    public void Show(Character? character, bool isSecret, string commonTitle)
    {
        if (character is null)
            Show(commonTitle, Gallery.Shared.Find("records/everyone"));
        else if (isSecret)
            Show(LocalizationManager.Instance.GetLocalizedQuestionMarkSixTimes(), Gallery.Shared.Find("records/unknown"));
        else
            Show(character.LocalizedCharacterName, character.AvatarSprite);
    }

    private void Show(string title, Sprite? face)
    {
        Title.Text = title;
        portrait.Sprite = face;
    }
}
