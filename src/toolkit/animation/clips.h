// Clips as views use them. Engine::PlayToEnd plays one and lets a flow wait for its end.
#pragma once
#include "engine/animation/animation.h"

namespace Tarnwick::inline Utilities {

inline void SetAtStart(Engine::Animation& animation, std::string_view clip) { animation.Pose(clip, 0); }

inline void Play(Engine::Animation& animation, std::string_view clip, bool instant)
{
    if (instant) animation.Pose(clip, animation.Length(clip));
    else animation.Play(clip);
}

// Until it has ended; then its default clip goes on, unless somebody has started another one.
inline Engine::Task<> PlayOnce(Engine::Handle<Engine::Animation> animation, std::string clip)
{
    co_await Engine::PlayToEnd(animation, std::move(clip));
    if (animation && !animation->IsPlaying()) animation->Play();
}

}  // namespace Tarnwick::inline Utilities
