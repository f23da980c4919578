#include "engine/animation/animation.h"

#include "engine/flows/waits.h"
#include "engine/frame/frame.h"
#include "engine/log/console.h"
#include "engine/objects/object.h"
#include "engine/time/clock.h"

#include <fmt/format.h>
#include <glm/common.hpp>

#include <algorithm>
#include <cmath>

namespace Engine {

const Clip* Animation::Find(std::string_view name) const
{
    auto found = clips.find(name.empty() ? std::string_view(defaultClip) : name);
    return found == clips.end() ? nullptr : &found->second;
}

const Clip* Animation::Demand(std::string_view name) const
{
    auto* clip = Find(name);
    if (!clip) Console::Error(fmt::format("{}: there is no clip \"{}\"", GetObject().Path(), name));
    return clip;
}

float Animation::Length(std::string_view clip) const
{
    auto* found = Find(clip);
    return found ? found->Length() : 0;
}

void Animation::Play(std::string_view clip, float speed)
{
    if (IsPlaying(clip)) speed_ = speed;
    else Restart(clip, speed);
}

void Animation::Restart(std::string_view clip, float speed) { Start(Demand(clip), speed, 0); }
void Animation::Blend(std::string_view clip, float seconds) { Start(Demand(clip), 1, seconds); }

void Animation::Start(const Clip* clip, float speed, float blendSeconds)
{
    Stop();
    if (!clip) return;
    clip_ = clip;
    speed_ = speed;
    time_ = speed > 0 ? 0 : clip->Length();
    blendSeconds_ = blendSeconds;
    if (IsActive()) Begin();
}

void Animation::OnEnabled()
{
    if (clip_) Begin();
    else if (playsAutomatically) Restart();
}

void Animation::OnDisabled() { Stop(); }

void Animation::Stop()
{
    ++run_;
    clip_ = nullptr;
    Frame::Current().Leave(Moment::Animation, Action<void()>(this, &Animation::Step));
}

void Animation::Stop(std::string_view clip)
{
    if (IsPlaying(clip)) Stop();
}

void Animation::Begin()
{
    auto tracks = Bind(*clip_);
    if (returns) AddReturns(tracks);
    tracks_ = std::make_shared<const Tracks>(std::move(tracks));
    blended_ = 0;
    isNew_ = true;
    Frame::Current().Join(Moment::Animation, Action<void()>(this, &Animation::Step));
    Apply(*tracks_, time_, blendSeconds_ > 0 ? 0 : 1);
}

void Animation::Pose(std::string_view clip, float time)
{
    if (auto* found = Demand(clip)) Apply(Bind(*found), time, 1);
}

Animation::Tracks Animation::Bind(const Clip& clip) const
{
    Tracks tracks;
    for (auto& track : clip.tracks) {
        try {
            auto* object = track.object.empty() ? &GetObject() : GetObject().FindChild(track.object);
            if (!object) throw std::runtime_error("there is no such object");
            AnimatedField field(*object, track.field);
            auto before = field.Read();
            tracks.push_back({&track, std::move(field), before, before});
        } catch (const std::runtime_error& error) {
            Console::Error(
                fmt::format("{}: a clip cannot change {} of \"{}\": {}", GetObject().Path(), track.field, track.object, error.what()));
        }
    }
    return tracks;
}

void Animation::AddReturns(Tracks& tracks)
{
    for (auto& track : tracks) homes_.try_emplace({track.data->object, track.data->field}, track.field, track.before);
    auto moves = [&](const std::string& object, const std::string& field) {
        return [&](const Track& track) { return track.data && track.data->object == object && track.data->field == field; };
    };
    for (auto& [name, home] : homes_)
        if (std::ranges::none_of(tracks, moves(name.first, name.second)))
            tracks.push_back({nullptr, home.first, home.first.Read(), home.second});
}

void Animation::Apply(const Tracks& tracks, float time, float weight)
{
    for (auto& track : tracks) {
        auto value = track.data ? track.data->keys.At(time, track.data->easing) : track.home;
        if (weight < 1) value = track.field.Between(track.before, value, weight);
        track.field.Write(value);
    }
}

void Animation::Step()
{
    auto& clock = Clock::Current();
    bool isFirst = std::exchange(isNew_, false);
    float delta = isFirst ? 0 : unscaled ? clock.UnscaledDelta() : clock.Delta();
    float length = clip_->Length();
    float from = time_;
    float to = from + delta * speed_;
    bool reachesEnd = speed_ > 0 ? to >= length : speed_ < 0 && to <= 0;
    float start = clip_->loops ? std::min(clip_->loopsFrom, length) : 0, round = length - start;
    bool wraps = reachesEnd && clip_->loops && round > 0;
    float end = speed_ > 0 ? length : start;
    time_ = wraps ? to - std::floor((to - start) / round) * round : reachesEnd ? end : to;
    blended_ += delta;

    auto run = run_;
    auto tracks = tracks_;  // kept while they are walked: what they change may stop this clip
    Apply(*tracks, time_, blendSeconds_ > 0 ? std::min(blended_ / blendSeconds_, 1.0f) : 1);
    CallEvents(run, from, wraps ? end : time_, isFirst);
    if (wraps) CallEvents(run, start + length - end, time_, true);
    if (run == run_ && reachesEnd && !clip_->loops) Stop();
}

void Animation::CallEvents(int run, float from, float to, bool withFirst)
{
    auto isPassed = [&](float time) {
        return (withFirst && time == from) || (from < to ? time > from && time <= to : time < from && time >= to);
    };
    for (std::size_t i = 0; run == run_ && i < clip_->events.size(); ++i) {
        auto& event = clip_->events[i];
        if (isPassed(event.time) && !GetObject().Call(event.call))
            Console::Error(fmt::format("{}: no component has the operation {}", GetObject().Path(), event.call));
    }
}

Task<> PlayToEnd(Handle<Animation> animation, std::string clip, float speed, CancellationToken token)
{
    if (!animation) co_return;
    animation->Restart(clip, speed);
    while (animation && animation->IsPlaying(clip)) {
        if (token.IsCancelled()) {
            animation->Stop(clip);
            co_return;
        }
        co_await NextFrame{};
    }
}

}  // namespace Engine
