namespace Rendmark.Game.Tests.Quests;

/// <summary>Plays a quest as people at the table would: it reads what is asked and answers.</summary>
public sealed class QuestPlayer(QuestStage stage)
{
    /// <summary>What each hit takes from an enemy's health.</summary>
    public int Damage { get; set; } = 4;

    /// <summary>The message or the activation on screen; null while it is the heroes' turn.</summary>
    public string? Question
    {
        get
        {
            if (IsReading) return stage.Campaign.Story.ReadText();
            return Card is { } card ? $"{card.Message?.Key} {card.Enemy!.ActivationData}" : null;
        }
    }

    /// <summary>A message lies over everything else.</summary>
    public bool IsReading =>
        stage.Campaign.Story.Messages.IsShowingMessage || PersistentGameObject.Instance.StoryMessages.IsShowingMessage;

    /// <summary>What an enemy does, unless the heroes act first.</summary>
    public EnemyActivationRequest? Card =>
        stage.Campaign.Story.Stack.CurrentProcess is DialogueTreeController { IsRunning: true, ActiveNode: DisplayEnemyActivation }
            ? stage.Quest.GetCurrentEnemyActivation()
            : null;

    /// <summary>Everything that a step back must restore, whoever the enemies are.</summary>
    public string Moment
    {
        get
        {
            string game = stage.Game.Serialize(prettyPrint: true);
            for (int i = 0; i < stage.Game.Enemies.Count; i++) game = game.Replace(stage.Game.Enemies[i].GUID, $"enemy {i}");
            return $"{Question}\nround {stage.Quest.RoundCount}, {RandomGenerator.Rules.State}\n{game}";
        }
    }

    public void Begin()
    {
        stage.Quest.BeginEncounter(isResuming: false, 0);
        Settle();
    }

    /// <summary>Attacks with the first weapon. Whatever is asked then is still to be answered.</summary>
    public void Attack(int hero, int enemy)
    {
        stage.Quest.PerformHeroAttack(hero, stage.Game.Enemies[enemy]);
        UIGame.Instance.HeroWeaponSelectDialog.OnButtonWeapon0Clicked();
        Settle();
        // The dialogs close themselves when they are answered with their own buttons.
        UIGame.Instance.HeroWeaponSelectDialog.Hide(tween: false);
        UIGame.Instance.HeroAttackDialog.Hide(tween: false);
    }

    /// <summary>Lets a hero use something on the board. Whatever is asked then is still to be answered.</summary>
    public void Use(int hero, string thing)
    {
        UIGame.Instance.HeroMenu.SelectedIndex = hero;
        Assert.True(((GameEntity)GameEntity.GetEntity(thing)!).Get<GameInteractable>()!.Click(), $"Nobody can use {thing} now.");
        Settle();
    }

    public void EndRound()
    {
        stage.Quest.EndRound();
        Settle();
    }

    /// <param name="choice">Where there are several answers, the number of one.</param>
    public void Answer(int choice = 0)
    {
        WaitForButton();
        if (IsReading) stage.Campaign.Story.Answer(choice);
        else UIGame.Instance.EnemyActivationDialog.OnButtonFinishClicked();
        Settle();
    }

    public void Back()
    {
        if (IsReading) stage.Campaign.Story.Back();
        else UIGame.Instance.EnemyActivationDialog.OnButtonBackClicked();
        Settle();
    }

    /// <summary>Answers until it is the heroes' turn, and tells the moments at which something was asked.</summary>
    public List<string> AnswerAll(int choice = 1)
    {
        var moments = new List<string>();
        while (Question != null)
        {
            moments.Add(Moment);
            Answer(choice);
        }
        return moments;
    }

    /// <summary>Nobody can go on while the rules of new enemies are on their way from the disk.</summary>
    private void WaitForButton()
    {
        stage.Campaign.Engine.StepUntil(() => stage.Campaign.Story.Viewer.ButtonContinue.Interactable);
    }

    /// <summary>Lets the game go on until the players are asked or have the next turn, and rolls what is to be rolled.</summary>
    private void Settle()
    {
        while (!HasSettled())
        {
            stage.Campaign.Engine.StepUntil(() => HasSettled() || stage.Quest.CurrentHeroAttack != null);
            if (!HasSettled()) FinishAttack();
        }

        bool HasSettled() => Question != null || !stage.Campaign.Story.Stack.IsProcessing;
    }

    /// <summary>Puts the dialog away and answers in its place, so that the damage is certain.</summary>
    private void FinishAttack()
    {
        UIGame.Instance.HeroAttackDialog.Hide(tween: false);
        stage.Quest.FinishHeroAttackDisplay(true, new HeroAttackResult { HitCount = 2, DeltaHealth = (short)-Damage });
    }
}
