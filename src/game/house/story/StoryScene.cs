using System.Collections;

namespace Lunvik.House;

/// <summary>A part of the story that is written in a file: it comes to life over whatever is on the screen.</summary>
public abstract class StoryScene : Asset
{
    protected abstract SceneObject Build();

    /// <summary>Nothing comes when there is no such file; that is reported.</summary>
    public static IEnumerator Load(string bundle, string name)
    {
        var loading = BundleResources.LoadAssetAsync<StoryScene>(bundle, name);
        yield return loading;
        if (loading.Asset is not { } story)
        {
            Log.Error($"There is no story called {name} in {bundle}");
            yield break;
        }
        Scenes.Add(name, () => [story.Build()]);
        yield return BundleResources.LoadScene(bundle, name, LoadSceneMode.Additive);
    }
}
