namespace Orvik.Qelm.UI;

/// <summary>The card of a companion.</summary>
public sealed class UICompanionMiniView : UIXPCardMiniView;
