namespace Ondrel;

/// <summary>What is cast: a battle action with its value and, on some faces, a second one.</summary>
public class ActionFace;
