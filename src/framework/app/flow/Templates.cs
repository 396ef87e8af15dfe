/*
 * Builds what the flow lays around its screens, each under the path in its Template attribute: a
 * layer's canvas, the dark behind popups and two locks made alike by Lock.
 */
namespace ZKQuorl.Flow;

/// <summary>What the flow itself puts on the screen.</summary>
static class Templates
{
    [Template("ZKMachina/Canvas")]
    static SceneObject LayerCanvas() => new("Canvas") { new Canvas(), new SceneObject("Display") { new ZKSafeArea { LeastWidth = 1200 } } };

    /// <summary>
    /// ModalMotion needs the CanvasGroup beside it, as its OnCreated sets the alpha at once.
    /// </summary>
    [Template("ZKMachina/Modal")]
    static SceneObject Modal() => new("Modal") { Rect.Filling(), new CanvasGroup(), new Image { Colour = "#1e16408c" }, new ModalMotion() };

    [Template("defaultLockScreen")]
    static SceneObject TransitionLock() => Lock();

    [Template("ScreenLock")]
    static SceneObject ScreenLock() => Lock();

    /// <summary>Lies above all layers and shows nothing.</summary>
    static SceneObject Lock() => new("Lock") { new Canvas { Order = 100 }, new SceneObject("Area") { Rect.Filling(), new TouchArea() } };
}
