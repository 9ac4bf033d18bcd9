namespace Ondrel.Scenes;

/// <summary>Pictures in layers, which come apart when the camera moves.</summary>
public static class SceneryLayers
{
    extension(SceneObject scenery)
    {
        /// <summary>
        /// Layers are drawn as they are added. The parallax tells how much of the camera's way one goes along: 0 for the sky, 1
        /// where the fighters stand.
        /// </summary>
        public SceneObject NewLayer(string name, float parallax, Color? bossLight = null)
        {
            var layer = scenery.NewChild(name);
            if (bossLight is { } color)
                layer.Add<BossLight>(light => light.Color = color);
            layer.Add<Canvas>(canvas =>
            {
                canvas.SortingLayer = SortingLayer.Background;
                canvas.Space = Space.Stage;
                canvas.Parallax = parallax;
            });
            return layer;
        }

        public SceneObject NewSprite(string picture, float x = 0, float y = 0)
        {
            var thing = scenery.NewChild(picture);
            thing.Transform.LocalPosition = new(x, y, 0);
            thing.Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find(picture));
            return thing;
        }

        /// <summary>A picture that turns for ever.</summary>
        public SceneObject NewWheel(string picture, float x, float y, float size, float degreesPerSecond)
        {
            var wheel = scenery.NewSprite(picture, x, y);
            wheel.Transform.LocalScale = new(size);
            wheel.Add<Turning>(turn => turn.DegreesPerSecond = degreesPerSecond);
            return wheel;
        }

        /// <summary>A part of the layer that floats in its place.</summary>
        public void NewFloating(string picture, float seconds) => scenery.NewSprite(picture).Sways(.03f, .06f, seconds);

        /// <summary>Where the fighters stand, with lights in the air, and the dark shapes at both sides before them.</summary>
        /// <param name="dusk">The tone of the veil on which gauges and effects lie.</param>
        public void NewGround(string area, Color bossLight, Color dusk)
        {
            var floor = scenery.NewLayer("Floor", 1, bossLight);
            var floorPicture = floor.NewSprite(area + "/floor");
            floor.NewParticles("Motes");
            var front = scenery.NewLayer("Front", 1.25f, bossLight);
            front.NewSprite(area + "/front-left");
            front.NewSprite(area + "/front-right");
            var veil = scenery.NewLayer("Veil", 0);
            var veilPicture = veil.NewSprite("battle/veil");
            veilPicture.Transform.LocalScale = new(64, 1, 1);
            veilPicture.Get<SpriteRenderer>()!.Color = dusk;
            scenery.Add<Ground>(ground =>
            {
                ground.Floor = floorPicture.Transform;
                ground.Front = front.Transform;
                ground.Veil = veil.Transform;
            });
        }

        /// <summary>What drifts, falls or glitters all over the layer.</summary>
        public void NewParticles(string effect) => AssetsReference.Asset<VisualEffect>(effect).AddTo(scenery.NewChild(effect));
    }
}
