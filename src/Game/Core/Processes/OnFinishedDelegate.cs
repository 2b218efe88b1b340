/*
 * Shape of the callback the stack invokes last for an ended process, its parent already cleared.
 */
namespace Orvik.Core;

public delegate void OnFinishedDelegate(IProcess process);
