using System.Net;
using kvo.client;
using kvo.client.net;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.system;

namespace kvo.app;

/// <summary>
/// The folder of a player who is a guest on another server. Each server has its own, because none accepts the login of
/// another one.
/// </summary>
sealed class GuestFolder
{
    /// <summary>The folder of earlier versions, which all servers of a host shared.</summary>
    readonly string m_shared;

    public GuestFolder(string dataFolder, Uri server)
    {
        // This machine has several names, and on Windows the name of a folder can't contain a colon.
        string host = server.IsLoopback ? $"{IPAddress.Loopback}" : server.IdnHost.Replace(':', '.');
        m_shared = Path.Combine(dataFolder, "servers", host);
        FullName = $"{m_shared}-{server.Port}";
    }

    public string FullName { get; }

    /// <summary>
    /// Copies the saves from the shared folder. Nobody knows which server accepts the login there, so each one gets a
    /// copy at the first visit, until the right one is found.
    /// </summary>
    public void TakeOverSaves()
    {
        string shared = SavesIn(m_shared), saves = SavesIn(FullName), next = saves + ".next";
        if (Directory.Exists(saves) || !Directory.Exists(shared)) return;

        Directory.CreateDirectory(next);
        foreach (string file in Directory.GetFiles(shared))
            AtomicFile.Write(Path.Combine(next, Path.GetFileName(file)), File.ReadAllBytes(file));
        Directory.Move(next, saves);
    }

    /// <summary>Deletes the shared folder as soon as this server has accepted its login.</summary>
    public void AwaitLogin()
    {
        if (!Directory.Exists(m_shared)) return;

        var waiting = new SceneObject("SharedLogin");
        waiting.Add<SharedLogin>().Folder = this;
        waiting.MakePersistent();
    }

    static string SavesIn(string folder) => Path.Combine(folder, "Save");

    static byte[] ReadLogin(string folder)
    {
        string file = Path.Combine(SavesIn(folder), $"{(int)cSaveUtl.SaveKind.ClientCredentialId}");
        return File.Exists(file) ? File.ReadAllBytes(file) : [];
    }

    sealed class SharedLogin : Component
    {
        public GuestFolder Folder { get; set; } = null!;

        protected override void OnFrame()
        {
            if (Configuration.Password == null) return;

            Object.Destroy();
            try
            {
                if (ReadLogin(Folder.FullName).SequenceEqual(ReadLogin(Folder.m_shared)))
                    Directory.Delete(Folder.m_shared, recursive: true);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Error(failure, "deleting the folder that servers shared");
            }
        }
    }
}
