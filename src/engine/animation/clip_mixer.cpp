/*
 * Combines several clips into one pose and writes it to the animated fields. Bind finds or adds
 * each track's field in fields_ and stores the track at that index, so the parts of all clips line
 * up. Write goes through the fields, mixes the running clips by share, blends from the pose at the
 * start and lays covering clips on top. Parts point into their clips, which must outlive them.
 */
#include "engine/animation/clip_mixer.h"

#include "engine/log/console.h"
#include "engine/objects/object.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

namespace Engine {

namespace {
// "Panel/Ok" is within "Panel", but "Panel2" is not, as a slash has to follow.
bool IsWithin(std::string_view object, std::string_view path)
{
    return path.empty() || (object.starts_with(path) && (object.size() == path.size() || object[path.size()] == '/'));
}
}  // namespace

void ClipMixer::Begin(Object& object, const Clip& clip, bool returns)
{
    returns_ = returns;
    covering_.clear();
    mixed_.clear();
    // With `returns` the fields stay, so `home` remains the value from before the first clip.
    if (!returns) fields_.clear();
    for (auto& field : fields_) field.before = field.animated.Read();
    mixed_.push_back(Bind(object, clip));
}

void ClipMixer::Mix(Object& object, const Clip& clip, float share)
{
    // Found by address, so repeated calls for a clip merely change its share.
    auto part = std::ranges::find(mixed_, &clip, &Part::clip);
    if (part == mixed_.end()) {
        if (share <= 0) return;
        part = mixed_.insert(part, Bind(object, clip));
    }
    part->share = share;
    mixed_[0].share = 1;
    for (std::size_t i = 1; i < mixed_.size(); ++i) mixed_[0].share -= mixed_[i].share;
}

void ClipMixer::Cover(Object& object, const Clip& clip, const std::vector<std::string>& paths, float fading)
{
    // A clip of 2 s with 0.3 s of fading, interrupted at 1 s, now ends at 1.3 s; interrupted at
    // 0.1 s, it ends at 0.2 s and fades from the weight it had reached.
    for (auto& earlier : covering_) earlier.Leave();
    covering_.push_back({Bind(object, clip, paths), 0, fading});
}

void ClipMixer::Release() const
{
    if (!returns_) return;
    for (auto& field : fields_) field.animated.Write(field.home);
}

void ClipMixer::Rebind(Object& object)
{
    // FindField will read `home` anew, so with `returns` Release must come first, or values from
    // mid-animation would become home.
    fields_.clear();
    covering_.clear();
    for (auto& part : mixed_) {
        float share = part.share;
        part = Bind(object, *part.clip);
        part.share = share;
    }
}

ClipMixer::Part ClipMixer::Bind(Object& object, const Clip& clip, const std::vector<std::string>& paths)
{
    Part part{&clip, clip.Length(), 1, {}};
    for (auto& track : clip.tracks) {
        if (std::ranges::none_of(paths, [&](auto& path) { return IsWithin(track.object, path); })) continue;
        try {
            auto field = FindField(object, track);
            // Fields added later lie beyond the end of this list, where TrackOf gives null.
            part.tracks.resize(fields_.size());
            part.tracks[field] = &track;
        } catch (const std::runtime_error& error) {
            Console::Error(
                fmt::format("{}: a clip cannot change {} of \"{}\": {}", object.Path(), track.field, track.object, error.what()));
        }
    }
    return part;
}

std::size_t ClipMixer::FindField(Object& object, const ClipTrack& track)
{
    auto known = std::ranges::find_if(fields_, [&](auto& field) { return field.name == track.field && field.object == track.object; });
    auto index = static_cast<std::size_t>(known - fields_.begin());
    // A field that needs a new lookup keeps its index, because bound parts refer to it.
    if (known != fields_.end() && known->animated) return index;
    auto* owner = track.object.empty() ? &object : object.FindChild(track.object);
    if (!owner) throw std::runtime_error("there is no such object");
    AnimatedField animated(*owner, track.field);
    auto now = animated.Read();
    Field field{track.object, track.field, std::move(animated), now, now};
    if (known != fields_.end()) *known = std::move(field);
    else fields_.push_back(std::move(field));
    return index;
}

float ClipMixer::Covering::Weight() const { return fading > 0 ? std::clamp(std::min(time, length - time) / fading, 0.0f, 1.0f) : 1; }

void ClipMixer::Advance(float seconds)
{
    // Erasing before advancing lets a clip be written once at its very end.
    std::erase_if(covering_, [](auto& one) { return one.time >= one.length; });
    for (auto& one : covering_) one.time = std::min(one.time + seconds, one.length);
}

Vector4 ClipMixer::Mixed(std::size_t index, float time) const
{
    auto& field = fields_[index];
    auto value = field.home;
    float counted = 0, length = mixed_[0].length;
    for (auto& part : mixed_) {
        if (part.share <= 0) continue;
        auto* track = part.TrackOf(index);
        // Clips run in proportion: at 1 s of a first clip of 2 s, one of 1 s is read at 0.5 s.
        auto own = track ? track->keys.At(length > 0 ? time * (part.length / length) : time, track->easing) : field.home;
        counted += part.share;
        // A running average: shares 0.5, 0.3 and 0.2 give weights 1, 0.375 and 0.2, which leaves
        // each clip its share.
        value = field.animated.Between(value, own, part.share / counted);
    }
    return value;
}

void ClipMixer::Write(float time, float weight) const
{
    for (std::size_t i = 0; i < fields_.size(); ++i) {
        auto& [object, name, field, before, home] = fields_[i];
        auto changesIt = [i](auto& part) { return part.TrackOf(i) != nullptr; };
        // Leaves a field alone once no clip changes it, so other code can set it.
        if (!returns_ && std::ranges::none_of(covering_, changesIt) && std::ranges::none_of(mixed_, changesIt)) continue;
        auto value = field.Between(before, Mixed(i, time), weight);
        for (auto& over : covering_)
            if (auto* track = over.TrackOf(i)) value = field.Between(value, track->keys.At(over.time, track->easing), over.Weight());
        field.Write(value);
    }
}

}  // namespace Engine
