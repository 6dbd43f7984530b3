namespace Orvane.Engine;

/// <summary>
/// Tweens of an object's placement. Each has the object as its target, and starts from where that is when it starts.
/// </summary>
public static class ObjectTweens
{
    extension(SceneObject target)
    {
        public Tween TweenPosition(Vector2 to, float seconds) =>
            Tween.To(() => target.Position2D, to, seconds, at => target.Position2D = at).On(target);

        public Tween TweenScale(Vector2 to, float seconds) =>
            Tween.To(() => target.LocalScale, to, seconds, scale => target.LocalScale = scale).On(target);

        /// <summary>To a place in the world, in arcs of the given height.</summary>
        public Tween TweenJump(Vector2 to, float height, float seconds, int jumps = 1) =>
            Tween.From(() => target.Position2D, seconds, (from, t) =>
            {
                float arc = t * jumps % 1;
                target.Position2D = Vector2.Lerp(from, to, t) + new Vector2(0, 4 * height * arc * (1 - arc));
            }).Eased(Ease.Linear).On(target);

        /// <summary>Trembles around its local position and comes to rest there.</summary>
        public Tween TweenShake(
            float strength, float seconds, int vibrationsPerSecond = 10, bool fadeOut = true, float randomness = 90)
        {
            var offsets = new Vector2[Math.Max((int)(vibrationsPerSecond * seconds), 2) + 1];
            float angle = target.Stage.Random.NextSingle() * 2;
            for (int i = 1; i < offsets.Length - 1; i++)
            {
                // Each swing goes to the far side, give or take so many degrees.
                angle += 1 + (target.Stage.Random.NextSingle() * 2 - 1) * randomness / 180;
                var (sin, cos) = float.SinCosPi(angle);
                offsets[i] = new Vector2(cos, sin) * strength * (fadeOut ? 1 - (i - 1f) / (offsets.Length - 1) : 1);
            }

            return Tween.From(() => target.LocalPosition.XY, seconds, (rest, t) =>
            {
                float step = t * (offsets.Length - 1);
                int index = Math.Min((int)step, offsets.Length - 2);
                var place = rest + Vector2.Lerp(offsets[index], offsets[index + 1], step - index);
                target.LocalPosition = place.WithZ(target.LocalPosition.Z);
            }).Eased(Ease.Linear).On(target);
        }
    }

    extension(UIRect rect)
    {
        public Tween TweenAnchoredPosition(Vector2 to, float seconds) =>
            Tween.To(() => rect.AnchoredPosition, to, seconds, at => rect.AnchoredPosition = at).On(rect.Object);
    }
}
