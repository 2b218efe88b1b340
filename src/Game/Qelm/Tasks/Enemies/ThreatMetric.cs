/*
 * Offers the choice between the most and the least threat.
 */
namespace Orvik.Qelm.Tasks;

public enum ThreatMetric
{
    Most = 0,
    Least = 1
}
