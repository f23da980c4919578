// How views play clips. To play one and wait for its end, use Engine::PlayToEnd.
#pragma once
#include "engine/animation/animation.h"

namespace Tarnwick::inline Utilities {

inline void SetAtStart(Engine::Animation& animation, std::string_view clip) { animation.Pose(clip, 0); }

inline void Play(Engine::Animation& animation, std::string_view clip, bool instant)
{
    if (instant) animation.Pose(clip, animation.Length(clip));
    else animation.Play(clip);
}

// Plays the clip to its end and then the default clip, unless another one has been started.
inline Engine::Task<> PlayOnce(Engine::Handle<Engine::Animation> animation, std::string clip)
{
    co_await Engine::PlayToEnd(animation, std::move(clip));
    if (animation && !animation->IsPlaying()) animation->Play();
}

}  // namespace Tarnwick::inline Utilities
