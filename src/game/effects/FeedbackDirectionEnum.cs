namespace Ondrel;

/// <summary>The side to which a number flies.</summary>
public enum FeedbackDirectionEnum
{
    LEFT,
    RIGHT,
}
