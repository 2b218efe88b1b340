namespace Orvik.Qelm;

/// <summary>The controls that a story can hide for a while, or let act as another one.</summary>
public enum UIElement
{
    Default = 0,
    MSG_Continue = 100,
    HUD_End = 200,
    HUD_Valor = 201,
}
