/*
 * Closes the generic player over the kinds of target that effects work on, so that each can be a
 * component; the behaviour is inherited from BaseFXPlayer.
 */
namespace Ondrel;

public sealed class SceneObjectFXPlayer : BaseFXPlayer<SceneObject, AbstractReversibleMotionFX<SceneObject>>;

public sealed class ImageFXPlayer : BaseFXPlayer<Image, AbstractReversibleMotionFX<Image>>;

public sealed class RectTransformFXPlayer : BaseFXPlayer<RectTransform, AbstractReversibleMotionFX<RectTransform>>;

public sealed class TextFXPlayer : BaseFXPlayer<Label, AbstractReversibleMotionFX<Label>>;

public sealed class TransformFXPlayer : BaseFXPlayer<Transform, AbstractReversibleMotionFX<Transform>>;
