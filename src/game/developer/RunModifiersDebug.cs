namespace Ondrel;

/// <summary>Chooses the modifiers of the next run, also those that players can't choose or haven't come to yet.</summary>
public sealed class RunModifiersDebug : Component
{
    private readonly List<string> chosen = [];

    /// <summary>The cells in which the modifiers stand.</summary>
    public Box Content { get; set; } = null!;

    private static SaveSystem Saves => SaveSystem.Instance;

    private static string CharacterName => PlayerData.Instance.CurrentCharacter.CharacterName;

    /// <summary>Before the screen is first seen.</summary>
    public void Initialize()
    {
        chosen.AddRange(Saves.ChosenModifiers(CharacterName).Load());
        foreach (var modifier in RunModifiersHandler.Instance.AllRunModifiersList)
        {
            var line = Content.Row();
            line.Value(modifier.GetLocalizedName()).Left().Grows();
            var toggle = line.Switch();
            toggle.SetValueWithoutNotify(chosen.Contains(modifier.Name));
            toggle.OnValueChanged.Add(isOn => Choose(modifier.Name, isOn));
        }
    }

    private void Choose(string modifier, bool isOn)
    {
        chosen.Remove(modifier);
        if (isOn)
            chosen.Add(modifier);
        Saves.ChosenModifiers(CharacterName).Save(chosen);
    }
}
