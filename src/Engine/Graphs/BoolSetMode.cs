/*
 * Fixes each mode's number, so reordering the members changes no value.
 */
namespace Rendmark.Engine.Graphs;

public enum BoolSetMode
{
    False = 0,
    True = 1,
    Toggle = 2,
}
