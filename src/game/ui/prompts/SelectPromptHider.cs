namespace Ondrel;

/// <summary>Takes "Select" out of a row of prompts while the focus is on something that can only be read.</summary>
public sealed class SelectPromptHider : Component
{
    private bool isReading;

    public SceneObject Prompt { get; set; } = null!;

    /// <summary>Only a change counts: some screens hide the prompt for reasons of their own.</summary>
    protected override void LateStep()
    {
        var wasReading = isReading;
        isReading = World.Focus.Current is { IsReadOnly: true };
        if (isReading != wasReading)
            Prompt.SetActive(!isReading);
    }
}
