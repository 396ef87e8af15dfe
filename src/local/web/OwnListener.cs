using System.Net;
using System.Net.Sockets;

namespace Local;

/// <summary>Hears what is asked of this machine, on a port that nobody else uses.</summary>
static class OwnListener
{
    const int MostTries = 5;

    public static HttpListener Start(out string address)
    {
        for (int tries = 1; ; tries++)
        {
            address = $"http://127.0.0.1:{FreePort()}";
            var listener = new HttpListener { Prefixes = { address + "/" } };
            try
            {
                listener.Start();
                return listener;
            }
            // Another program may take the port in between.
            catch (HttpListenerException) when (tries < MostTries) { }
        }
    }

    static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
