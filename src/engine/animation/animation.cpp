/*
 * Plays one clip at a time by moving its time on in each frame and letting a ClipMixer write the
 * pose. Start stops the previous clip and, if the component is active, goes on to Begin, which
 * joins Step to the frame's Animation moment; Stop takes it off again. Step writes the pose first
 * and then calls the events it has passed. Both can start or stop clips on this same component, so
 * run_ is compared before the old clip is used again.
 */
#include "engine/animation/animation.h"

#include "engine/flows/waits.h"
#include "engine/frame/frame.h"
#include "engine/log/console.h"
#include "engine/objects/object.h"
#include "engine/time/clock.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

namespace Engine {

const Clip* Animation::Find(std::string_view name) const
{
    auto found = clips.find(name.empty() ? std::string_view(defaultClip) : name);
    return found == clips.end() ? nullptr : found->second.get();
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

void Animation::Restart(std::string_view clip, float speed) { Start(Demand(clip), speed, speed > 0 ? 0 : Length(clip), 0); }
void Animation::Blend(std::string_view clip, float seconds, float time) { Start(Demand(clip), 1, time, seconds); }

void Animation::Start(const Clip* clip, float speed, float time, float blendSeconds)
{
    // Comes before the check, so asking for an unknown clip also ends the present one.
    Stop();
    if (!clip) return;
    clip_ = clip;
    speed_ = speed;
    time_ = time;
    blendSeconds_ = blendSeconds;
    if (IsActive()) Begin();
}

void Animation::OnFieldsWritten()
{
    // All empty entries are filled before any likeness is followed, since FollowLikeness
    // dereferences the model it finds.
    for (auto& [name, clip] : clips)
        if (!clip) clip = std::make_shared<Clip>();  // only its name is given
    for (auto& [name, clip] : clips) FollowLikeness(*clip);
}

void Animation::FollowLikeness(Clip& clip)
{
    if (clip.like.empty()) return;
    // The name is cleared before the model is followed. This ends a circle: if A is like B and B
    // like A, the second visit to A finds no name and returns.
    auto model = clips.find(std::exchange(clip.like, {}));
    if (model == clips.end()) return Console::Error(fmt::format("{}: a clip is `like` one that does not exist", GetObject().Path()));
    FollowLikeness(*model->second);
    clip.TakeOver(*model->second);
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
    Mixer().Begin(GetObject(), *clip_, returns);
    isNew_ = true;
    showsBeginning_ = !Frame::Current().IsAt(Moment::Animation);  // otherwise it has already been shown when the next frame steps
    blended_ = showsBeginning_ ? 0 : Delta();                     // the present pose is that of the last frame
    Frame::Current().Join(Moment::Animation, Action<void()>(this, &Animation::Step));
    Write();
}

void Animation::Pose(std::string_view clip, float time)
{
    auto* found = Demand(clip);
    if (!found) return;
    ClipMixer alone;
    // A mixer of its own leaves the running clip and its blend untouched.
    alone.Begin(GetObject(), *found, false);
    alone.Write(time, 1);
}

void Animation::Mix(std::string_view name, float share)
{
    auto* clip = Demand(name);
    if (clip && clip_ && IsActive()) Mixer().Mix(GetObject(), *clip, share);
}

void Animation::Cover(std::string_view name, const std::vector<std::string>& paths, float fading)
{
    auto* clip = Demand(name);
    if (clip && clip_ && IsActive()) Mixer().Cover(GetObject(), *clip, paths, fading);
}

void Animation::Release()
{
    // The second reference keeps the mixer alive during the call and makes Mixer() hand out a copy
    // meanwhile.
    auto mixer = mixer_;
    mixer->Release();
}

void Animation::Rebind()
{
    Mixer().Rebind(GetObject());
    Write();
}

// Makes a copy while the mixer is writing, since the fields it changes may start or stop a clip.
ClipMixer& Animation::Mixer()
{
    if (mixer_.use_count() > 1) mixer_ = std::make_shared<ClipMixer>(*mixer_);
    return *mixer_;
}

void Animation::Write()
{
    auto mixer = mixer_;
    mixer->Write(time_, blendSeconds_ > 0 ? std::min(blended_ / blendSeconds_, 1.0f) : 1);
}

float Animation::Delta() const { return unscaled ? Clock::Current().UnscaledDelta() : Clock::Current().Delta(); }

void Animation::Step()
{
    bool isFirst = std::exchange(isNew_, false);
    float delta = isFirst && showsBeginning_ ? 0 : Delta();
    float length = clip_->Length();
    float from = time_;
    float to = from + delta * speed_;
    // With a speed of 0 the end is never reached, so the clip holds its pose and still counts as
    // playing.
    bool reachesEnd = speed_ > 0 ? to >= length : speed_ < 0 && to <= 0;
    float start = clip_->loops ? std::min(clip_->loopsFrom, length) : 0, round = length - start;
    bool wraps = reachesEnd && clip_->loops && round > 0;
    float end = speed_ > 0 ? length : start;
    // With length 2 and loopsFrom 0.5 a round is 1.5, so a time of 2.25 becomes 0.75. Backwards
    // with loopsFrom 0, -0.25 becomes 1.75.
    time_ = wraps ? to - std::floor((to - start) / round) * round : reachesEnd ? end : to;
    blended_ += delta;

    auto run = run_;
    Mixer().Advance(delta);
    Write();
    CallEvents(run, from, wraps ? end : time_, isFirst);
    // The second stretch begins at the opposite end of the round: at `start` when running
    // forwards, at `length` when backwards. Its first moment counts too, since the clip has jumped
    // there.
    if (wraps) CallEvents(run, start + length - end, time_, true);
    if (run == run_ && reachesEnd && !clip_->loops) Stop();
}

void Animation::CallEvents(int run, float from, float to, bool withFirst)
{
    auto isPassed = [&](float time) {
        // A stretch leaves out its beginning and includes its end, so an event on the border of
        // two steps is called once. When `from` equals `to`, as in a first step without delta,
        // only `withFirst` lets an event through.
        return (withFirst && time == from) || (from < to ? time > from && time <= to : time < from && time >= to);
    };
    // Checked before each event, because the one before may have started or stopped a clip and
    // clip_ may be null or another.
    for (std::size_t i = 0; run == run_ && i < clip_->events.size(); ++i) {
        auto& event = clip_->events[i];
        if (isPassed(event.time)) Do(event);
    }
}

void Animation::Do(const ClipEvent& event)
{
    auto* object = event.object.empty() ? &GetObject() : GetObject().FindChild(event.object);
    if (!object) return Console::Error(fmt::format("{}: an event is for \"{}\", which does not exist", GetObject().Path(), event.object));
    auto* player = object->Find<Animation>();
    // `play` takes precedence over `call`. The player may be this component, in which case Restart
    // changes run_ and ends the loop in CallEvents.
    if (!event.play.empty() && player) player->Restart(event.play);
    else if (!event.play.empty()) Console::Error(fmt::format("{}: there is no Animation to play {}", object->Path(), event.play));
    else if (!object->Call(event.call)) Console::Error(fmt::format("{}: no component has the operation {}", object->Path(), event.call));
}

Task<> PlayToEnd(Handle<Animation> animation, std::string clip, float speed, CancellationToken token)
{
    if (!animation) co_return;
    animation->Restart(clip, speed);
    // The handle is tested after each wait, as the component may be gone by then. Only the clip is
    // compared, so the wait goes on if the same clip is restarted elsewhere.
    while (animation && animation->IsPlaying(clip)) {
        if (token.IsCancelled()) {
            animation->Stop(clip);
            co_return;
        }
        co_await NextFrame{};
    }
}

}  // namespace Engine
