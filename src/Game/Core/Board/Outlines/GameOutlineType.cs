/*
 * None switches outline objects off; the other values choose their material.
 */
namespace Orvik.Core;

public enum GameOutlineType
{
    None = 0,
    Constant = 1,
    Hover = 2,
}
