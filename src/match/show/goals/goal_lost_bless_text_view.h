#pragma once
#include "engine/graphics/flat/sprites.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Sets the damage shown for a goal to 0 when the clip of its effect says so.
class GoalLostBlessTextView final : public Engine::Component {
public:
    void HandleChangeEvent()
    {
        if (_text) _text->text = "0";
        if (auto* audio = AudioFacade::Instance()) audio->Play(_soundName, &GetObject());
    }

private:
    Engine::Handle<Engine::WorldText> _text;
    std::string _soundName;

public:
    OPERATIONS(GoalLostBlessTextView, HandleChangeEvent)
    FIELDS(GoalLostBlessTextView, _text, _soundName)
};

}  // namespace Tarnwick::Pellaro::Ingame
