namespace ZorvathNet.Network.RestApi;

/// <summary>Why what was entered makes no account.</summary>
public sealed class UserError(Builder<User>.BuilderErrors[] buildingErrors) : WebError("Error when building the result.", -1)
{
    public Builder<User>.BuilderErrors[] BuildingErrors => buildingErrors;
}
