/*
 * Tests posting to the game's back end and the queue that runs actions in frames. The request test
 * swaps the network for a Server that keeps the request, then runs frames until the callback has
 * delivered an answer. The queue test shows in which frame each action runs when one of them
 * throws.
 */
using System.Net;
using ZKQuorl;

namespace Framework.Tests;

public class WebRequestTests
{
    sealed class Server : HttpMessageHandler
    {
        public HttpRequestMessage? Asked { get; private set; }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
        {
            Asked = request;
            // The path is compared without its query, so "/there?x=1" is found.
            return Task.FromResult(new HttpResponseMessage(request.RequestUri!.AbsolutePath == "/there" ? HttpStatusCode.OK : HttpStatusCode.NotFound));
        }
    }

    [Theory]
    [InlineData("/there?x=1", true, 200, "http://dev/there?x=1")]
    [InlineData("/gone", false, 404, "http://live/gone")]
    public void The_back_end_is_asked_with_the_headers_of_the_game(string path, bool development, int status, string address)
    {
        var server = new Server();
        var world = new World { Network = server };
        Settings.Set("BackEnd", "http://live");
        Settings.Set("BackEndDevelopment", "http://dev");
        WebAnswer? answer = null;
        // The development flag picks which of the two configured addresses is put before the path.
        WebRequests.PostRequestZKServer(path, "{}", WebRequests.baseHeader, a => answer = a, development, 30);
        world.Until(() => answer is not null);
        Assert.Equal((status, status != 200), (answer!.Status, WebRequests.HasError(answer)));
        Assert.Equal((address, BuildConfig.Get().BundleId), (server.Asked!.RequestUri!.ToString(), server.Asked.Headers.GetValues("X-Zelkor-Bundle-Id").Single()));
    }

    [Fact]
    public void An_action_that_fails_leaves_the_rest_for_the_next_frame()
    {
        var world = new World();
        List<string> log = [];
        var queue = QuorlMainThread.Instance;
        world.Frame(.1f);
        queue.QueueEvent(() => { log.Add("A"); queue.QueueEvent(() => log.Add("later")); });
        queue.QueueEvent(() => throw new InvalidOperationException("B"));
        queue.QueueEvent(() => log.Add("C"));
        // "A" runs and queues "later" at the end, then the second action throws and ends the work
        // of this frame. The next frame goes on with "C" and "later"; the failed action is not
        // repeated.
        world.Frame(.1f);
        Assert.Equal(["A"], log);
        world.Frame(.1f);
        Assert.Equal(["A", "C", "later"], log);
    }
}
