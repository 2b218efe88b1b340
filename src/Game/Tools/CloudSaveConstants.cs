/// <summary>Names and forms that the cloud's copies of save slots go by.</summary>
public static class CloudSaveConstants
{
    public const string RENDMARK_APP_ID = "rendmark";
    public const string CLOUD_DATETIME_FORMAT = "yyyy-MM-dd_HH-mm-ss";
    public const string CLOUD_REQUEST_UPLOAD = "upload/";
    public const string CLOUD_REQUEST_DOWNLOAD = "download/";
    public const string CLOUD_REQUEST_DELETE = "delete/";
    public const string CLOUD_REQUEST_LIST = "list/";
    public const string CLOUD_PATH_FORMAT = "{0}/{1}";
    public const string CLOUD_DELETED_GUIDS = "DeletedGUIDs";
}
