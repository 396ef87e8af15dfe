namespace Engine;

/// <summary>What can be said of a tween of any kind, word after word.</summary>
public static class TweenSettings
{
    extension<T>(T tween) where T : Tween
    {
        public T Ease(Ease ease) => tween.Ease(ease.Shape());
        public T Ease(Curve drawn) => tween.Ease(drawn.At);
        public T Ease(Func<float, float> shape) { tween.Shape = shape; return tween; }
        public T Delay(float seconds) { tween.Lag = seconds; return tween; }

        /// <summary>Each round goes from the start, or every second one backwards.</summary>
        public T Forever(bool backAndForth = false) { (tween.Endless, tween.BackAndForth) = (true, backAndForth); return tween; }

        /// <summary>Goes on while game time stands still.</summary>
        public T Unscaled(bool unscaled = true) { tween.Unscaled = unscaled; return tween; }

        /// <summary>Ends quietly when this is gone, and can be killed by it.</summary>
        public T For(object target) { tween.Target = target; return tween; }

        // One callback of each kind: a later one replaces it.
        public T OnStart(Action call) { tween.Started = call; return tween; }
        public T OnPlay(Action call) { tween.Played = call; return tween; }
        public T OnUpdate(Action call) { tween.Updated = call; return tween; }
        public T OnComplete(Action call) { tween.Finished = call; return tween; }

        /// <summary>Starts it, or goes on after a pause. It moves from the next update on.</summary>
        public T Play() { tween.Resume(); return tween; }
    }
}
