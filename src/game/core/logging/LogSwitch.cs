namespace Ondrel;

/// <summary>Off, the log holds mistakes alone.</summary>
public sealed class LogSwitch
{
    public bool IsOn { get; set; } = true;
}
