namespace Orvik.Qelm.Glossary;

/// <summary>Sits on a text with links to the glossary. Holding one fills a ring under the pointer, then opens its entry.</summary>
public sealed class GlossaryLink : Component;
