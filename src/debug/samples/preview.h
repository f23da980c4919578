#pragma once
#include "debug/pages/option_list.h"
#include "engine/objects/component.h"

namespace Tarnwick::Pellaro {

// Base of what shows anything that a developer asks for. He chooses it in a window at the bottom of the screen, which all previews of a
// scene share.
class Preview : public Engine::Component, public DebugOptions::OptionList {
public:
    void OnStarted() override { Refresh(); }
    void OnEnabled() override;
    void OnDisabled() override;

protected:
    virtual void Refresh() = 0;  // shows what is chosen now, in place of what was
    void Choice(std::string name, std::string& value, std::vector<std::string> choices);

private:
    void DrawOptions();
};

}  // namespace Tarnwick::Pellaro
