#pragma once
#include "debug/pages/option_list.h"
#include "engine/objects/component.h"

namespace Tarnwick::Pellaro {

// Base of components that show what a developer chooses in a window at the bottom of the screen. All previews of a scene share this window.
class Preview : public Engine::Component, public DebugOptions::OptionList {
public:
    void OnStarted() override { Refresh(); }
    void OnEnabled() override;
    void OnDisabled() override;

protected:
    virtual void Refresh() = 0;  // replaces what is shown with the current choice
    void Choice(std::string name, std::string& value, std::vector<std::string> choices);

private:
    void DrawOptions();
};

}  // namespace Tarnwick::Pellaro
