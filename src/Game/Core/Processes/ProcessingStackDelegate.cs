/*
 * Signature of the stack's notices; without arguments, listeners must query the stack.
 */
namespace Orvik.Core;

public delegate void ProcessingStackDelegate();
