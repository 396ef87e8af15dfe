namespace ZKQuorl;

/// <summary>Whether this is the program's first run on this machine.</summary>
public static class Install
{
    const string NotFirstSession = "notFirstSession";

    static readonly PerWorld<bool> IS_INSTALL = new(Ask);

    /// <summary>Stays true until the program ends, also after a restart within it.</summary>
    public static bool IsInstall() => IS_INSTALL.Value;

    static bool Ask()
    {
        bool isInstall = !ZKPlayerPrefs.Get(NotFirstSession, false);
        ZKDebug.Log($"Install initialized. Is New Installation? {isInstall}");
        ZKPlayerPrefs.Set(NotFirstSession, true);
        return isInstall;
    }
}
