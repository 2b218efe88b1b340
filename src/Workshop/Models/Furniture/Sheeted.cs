namespace Rendmark.Workshop;

/// <summary>What is under a dust sheet.</summary>
public enum Sheeted
{
    /// <summary>An armchair, with somebody in it.</summary>
    Sitter,

    Table,

    /// <summary>A clock or a statue.</summary>
    Tall,

    /// <summary>A whole house of three cells by three, chimney and all.</summary>
    House,
}
