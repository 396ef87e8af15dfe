using ZKQuorl;
using ZKQuorl.Services;

namespace Local;

/// <summary>Answers on this machine for everything that lives on other people's servers.</summary>
public static class LocalServices
{
    public static void Provide(string folder)
    {
        Directory.CreateDirectory(folder);
        var events = new EventLog(folder);
        OutsideServices.CloudCheck = new LocalCloudCheck();
        OutsideServices.RemoteValues = new LocalRemoteValues(folder);
        OutsideServices.AppEvents = events;
        OutsideServices.PlayerEvents = events;
        OutsideServices.Attribution = events;
        OutsideServices.Identities = new LocalIdentities(folder);
        OutsideServices.CloudFiles = new LocalCloudFiles(Path.Combine(folder, "cloud"));
        OutsideServices.Social = new LocalFriends(folder);
        OutsideServices.Notifications = new LocalNotifications();
        OutsideServices.Store = new LocalStore(folder);
        OutsideServices.Pages = new LocalPages();
        OutsideServices.Campaigns = new LocalCampaigns(folder);
        LocalAds.Provide();
        if (Settings.Get("server") != "") StartBackEnd(folder);
    }

    static void StartBackEnd(string folder)
    {
        var backEnd = new LocalBackEnd(folder, Path.Combine(World.Current.Content.Root, "bundles"));
        Settings.Set("BackEnd", backEnd.Address);
        Settings.Set("BackEndDevelopment", backEnd.Address);
    }
}
