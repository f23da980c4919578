#include "toolkit/words.h"

#include "engine/description/classes.h"
#include "engine/templates/vocabulary.h"
#include "toolkit/animation/animation_callback.h"
#include "toolkit/animation/animation_controller.h"
#include "toolkit/animation/state_machine_trigger.h"
#include "toolkit/audio/audio_components.h"
#include "toolkit/audio/audio_installer.h"
#include "toolkit/canvas/canvas_group_fade_animation.h"
#include "toolkit/canvas/flexible_grid_layout_group.h"
#include "toolkit/canvas/pointer_events.h"
#include "toolkit/collisions/collisions_2d.h"
#include "toolkit/debug/gui_drawer.h"
#include "toolkit/effects/vfx_effect.h"
#include "toolkit/input/input_installer.h"
#include "toolkit/input/input_touch_area_view.h"
#include "toolkit/math/bezier_drawer.h"
#include "toolkit/math/spline_2d_component.h"
#include "toolkit/objects/camera_sizes.h"
#include "toolkit/objects/rotations.h"
#include "toolkit/storage/storage_installer.h"
#include "toolkit/view_pools/view_pool_components.h"
#include "toolkit/view_pools/view_pool_installer.h"

namespace Tarnwick {

void AddToolkitWords()
{
    auto& known = Engine::Vocabulary::Known();
    known.Add<AnimationCallback, AnimationController, VfxEffect>();
    known.Add<AudioInstaller, AudioButtonClick, AudioButtonControllerClick, AudioPlay, AudioPlayOnEnable, AudioPlayForLifeTime,
              AudioPlayFromEnableToDisable>();
    known.Add<CanvasGroupFadeAnimation, FlexibleGridLayoutGroup, UiDragEventsHandler, Physics2dButton>();
    known.Add<Rotator, FreezeRotation, KeepIdentityRotation, WorldCameraSizePresenter,
              WorldCameraCopyTargetCameraOrthographicSizePresenter>();
    known.Add<InputInstaller, InputTouchAreaView>();
    known.Add<StorageInstaller, ViewPoolInstaller, ViewPoolDefaultParent, ViewPoolSceneSetup, ViewPoolAutoRelease>();
    known.Add<Spline2DComponent, Math::BezierDrawer, GuiDrawer>();
    known.Add<Bantra::Gameplay::Collider2D, Bantra::Gameplay::Collision2DProxy, Bantra::Gameplay::Collision2DCaller>();

    auto& classes = Engine::Classes::Known();
    classes.Add<AudioAnimatorBehaviour>().As<Engine::StateBehaviour>();
    classes.Add<StateMachineTrigger>().As<Engine::StateBehaviour>();
}

}  // namespace Tarnwick
