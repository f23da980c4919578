#pragma once
#include "engine/animation/tween.h"
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"
#include "engine/objects/object.h"
#include "meta/arenas/arena_settings.h"

namespace Tarnwick::Pellaro::UI {

// The hero on the pitch of the arena where the player plays next.
class MenuArenaView final : public Engine::Component {
public:
    void Setup(const Arenas::ArenaSettings& arena);

    // Slide the whole picture, in `duration` seconds.
    Engine::Task<> PlayInAnimAsync(float duration, Engine::CancellationToken token);  // in from the right
    void PlayOutAnim(float duration) { Slide(0, -1, duration); }                      // out to the left

    void OnDisabled() override { slide_.Complete(); }  // otherwise it would stop halfway

private:
    void Slide(float from, float to, float seconds);  // in widths of the picture

    Engine::Tween slide_;
    std::string arena_;  // the ID of the one that is shown
    Engine::Handle<Engine::Object> preview_;

    Engine::Handle<Engine::Object> _containerForArenaPreview;
    Engine::Handle<Engine::Object> _characterHolder;
    Engine::Handle<Engine::Object> _originalCharacterHolderParent;  // where the hero waits while arenas change

public:
    FIELDS(MenuArenaView, _containerForArenaPreview, _characterHolder, _originalCharacterHolderParent)
};

}  // namespace Tarnwick::Pellaro::UI
