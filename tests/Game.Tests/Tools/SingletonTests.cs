/*
 * Follows a SingletonBehaviour service through early use, duplication and a change of scene. Bank
 * counts its Initialize and Shutdown calls, and Customer fetches the bank while it is being
 * created itself.
 */
namespace Rendmark.Game.Tests.Tools;

public sealed class SingletonTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    private sealed class Bank : SingletonBehaviour<Bank>
    {
        public int Opened, Closed;
        protected override void Initialize() => Opened++;
        protected override void Shutdown() => Closed++;
    }

    private sealed class Customer : Component
    {
        public Bank? Seen;
        public bool WasOpen;

        protected override void OnCreated()
        {
            // This has to be read first, because fetching Instance initialises the bank.
            WasOpen = Bank.IsInitialized;
            Seen = Bank.Instance;
        }
    }

    [Fact]
    public void A_service_fetched_before_its_turn_is_initialised_once()
    {
        var first = new SceneObject("customer");
        var second = new SceneObject("bank");
        Customer customer = first.Add<Customer>();
        Bank bank = second.Add<Bank>();

        // The customer comes before the bank, so its fetch initialises the bank early, and the
        // bank's own turn must not do it again.
        Stage.Replace("town", [first, second]);

        Assert.False(customer.WasOpen);
        Assert.Same(bank, customer.Seen);
        Assert.Equal(1, bank.Opened);
    }

    [Fact]
    public void A_second_service_destroys_itself_and_leaves_the_first_in_place()
    {
        Bank first = Stage.Create("first").Add<Bank>();
        SceneObject owner = Stage.Create("second");
        Bank second = owner.Add<Bank>();
        _engine.Step();

        Assert.Same(first, Bank.Instance);
        Assert.True(owner.IsDestroyed);
        // The duplicate is shut down without ever being initialised, so a Shutdown must cope with
        // that.
        Assert.Equal((0, 1), (second.Opened, second.Closed));
        Assert.Equal($"Duplicate singleton of {typeof(Bank).FullName} found. Destroying...", Assert.Single(_engine.Entries).Text);
    }

    [Fact]
    public void A_missing_service_is_an_error_in_the_log_and_a_new_scene_brings_a_new_one()
    {
        Stage.Create("bank").Add<Bank>();
        // The empty scene takes the bank with it. Asking IsInitialized is silent, while fetching
        // Instance logs the error and gives null.
        Stage.Replace("field", []);

        Assert.False(Bank.IsInitialized);
        Assert.Null(Bank.Instance);
        Assert.Equal(LogSeverity.Error, Assert.Single(_engine.Entries).Severity);
        Bank later = Stage.Create("bank").Add<Bank>();
        Assert.Same(later, Bank.Instance);
    }
}
