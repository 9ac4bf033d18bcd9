namespace Ondrel;

/// <summary>Something on the table that carries a face and can be grabbed and cast.</summary>
public class ActionInstance : Component;
