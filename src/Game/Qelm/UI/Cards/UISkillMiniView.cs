namespace Orvik.Qelm.UI;

/// <summary>The card of a skill.</summary>
public sealed class UISkillMiniView : UIXPCardMiniView;
