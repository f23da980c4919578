// The arena in which the match is played: its grass, its stand, its light.
#pragma once
#include "engine/objects/component_class.h"
#include "match/records/current_match.h"

namespace Tarnwick::Pellaro::Ingame {

class ArenaView final : public Engine::Component {
public:
    void Inject(CurrentMatch& match) { match_ = &match; }
    void OnCreated() override;

private:
    void Show();

    CurrentMatch* match_ = nullptr;
    std::string shown_;
    Engine::Handle<Engine::Object> arena_;

public:
    FIELDS(ArenaView)
};

}  // namespace Tarnwick::Pellaro::Ingame
