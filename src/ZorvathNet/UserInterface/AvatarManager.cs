namespace ZorvathNet.UserInterface;

/// <summary>Shows the picture of an account by its id, and keeps the pictures that were used last.</summary>
public sealed class AvatarManager : Component
{
    private const string _debugModuleName = "AvatarManager";
    private const string _defaultAvatarLocation = "/builtin/avatar-neutral.jpg";
    private const int PageSize = 100;

    /// <summary>For accounts without a picture. Without this one too, the image is switched off.</summary>
    public Picture? defaultAvatar;

    public int cacheCapacity = 100;

    private readonly Dictionary<int, string> _userIdToAvatarURL = [];

    /// <summary>The one that was used last comes first.</summary>
    private readonly OrderedDictionary<int, Picture> _cachedAvatars = [];

    /// <param name="onCompletion">Hears whether the account's own picture is shown, unless the load is aborted.</param>
    public RetrievalHandle LoadPlayerAvatar(int userId, Image? image, Action<bool>? onCompletion = null)
    {
        if (userId <= 0) throw new ArgumentException("LoadPlayerAvatar called with invalid userId");
        var handle = new RetrievalHandle();
        return CacheURLForUserIds([userId], _ => Load(), reloadAllURLs: false, handle);

        void Load() => Start(LoadRoutine(userId, _userIdToAvatarURL.GetValueOrDefault(userId), image, onCompletion, handle));
    }

    /// <summary>The same with the address known. An empty one stands for the service's neutral picture.</summary>
    public RetrievalHandle LoadPlayerAvatar(int userId, string? url, Image? image, Action<bool>? onCompletion = null)
    {
        if (string.IsNullOrEmpty(url)) url = CoreApplication.Instance.NetworkParameters?.AvatarServerURL + _defaultAvatarLocation;
        var handle = new RetrievalHandle();
        Start(LoadRoutine(userId, url, image, onCompletion, handle));
        return handle;
    }

    /// <summary>Learns where the pictures of accounts are, with one search for all.</summary>
    public RetrievalHandle CacheURLForUserIds(int[] userIds, Action<bool>? onCompletion, bool reloadAllURLs, RetrievalHandle? handle = null)
    {
        if (userIds is not { Length: > 0 }) throw new ArgumentException("CacheURLForUserIds called without userIds");
        handle ??= new RetrievalHandle();
        int[] wanted = reloadAllURLs ? userIds : [.. userIds.Except(_userIdToAvatarURL.Keys)];
        if (wanted.Length == 0)
        {
            onCompletion?.Invoke(true);
            return handle;
        }
        ZorvLogger.Debug(_debugModuleName, "Searching for avatar URLs", new() { ["userIdsToFetch"] = wanted });
        (handle.endpoint = new UserSearchByIdEndpoint(wanted, limit: PageSize)).Execute(TakePage);
        return handle;

        void TakePage(PaginatedResult<UserSearchResult>? page, WebError? error)
        {
            if (handle.IsAborted) return;
            foreach (UserSearchResult user in page?.Elements ?? [])
                if (user is { UserId: > 0, Avatar: { Length: > 0 } url }) UpdateCacheURLForUserId(user.UserId, url);
            if (page?.Next is { } next) next(TakePage);
            else onCompletion?.Invoke(page != null);
        }
    }

    public void UpdateCacheURLForUserId(int userId, string url)
    {
        if (userId <= 0) throw new ArgumentException("UpdateCacheURLForUserId called with invalid userId");
        if (string.IsNullOrEmpty(url)) throw new ArgumentException("UpdateCacheURLForUserId called with empty url");
        _userIdToAvatarURL[userId] = url;
    }

    public void ClearCache()
    {
        _userIdToAvatarURL.Clear();
        _cachedAvatars.Clear();
    }

    private IEnumerator LoadRoutine(int userId, string? url, Image? image, Action<bool>? onCompletion, RetrievalHandle handle)
    {
        // The address is the server's word, and must not name a file on this computer.
        if (!_cachedAvatars.TryGetValue(userId, out Picture? picture) && url?.StartsWith("http", StringComparison.Ordinal) == true)
        {
            ZorvLogger.Debug(_debugModuleName, "Downloading avatar", new() { ["userId"] = userId });
            WebRequest request = handle.httpRequest = new WebRequest(url);
            request.Send();
            yield return request;
            if (handle.IsAborted) yield break;
            if (request.Outcome == WebOutcome.Success) picture = Picture.Read(request.Body);
            ZorvLogger.Debug(_debugModuleName, "Downloaded avatar", new() { ["userId"] = userId, ["successful"] = picture != null });
        }
        if (picture != null) Keep(userId, picture);
        if (image.Exists()) image.Enabled = (image.Sprite = picture ?? defaultAvatar) != null;
        onCompletion?.Invoke(picture != null);
    }

    private void Keep(int userId, Picture picture)
    {
        _cachedAvatars.Remove(userId);
        _cachedAvatars.Insert(0, userId, picture);
        if (_cachedAvatars.Count > cacheCapacity) _cachedAvatars.RemoveAt(cacheCapacity);
    }

    /// <summary>A load that can be given up.</summary>
    public sealed class RetrievalHandle
    {
        internal UserSearchByIdEndpoint? endpoint;
        internal WebRequest? httpRequest;

        public bool IsAborted { get; private set; }

        public void Abort()
        {
            IsAborted = true;
            endpoint?.Abort();
            httpRequest?.Abort();
        }
    }
}
