#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "meta/player/talents/talents_model.h"
#include "presentation/localization/label.h"
#include "screens/common/views/indicator_view.h"

namespace Tarnwick::Pellaro::UI {

enum class TalentState {
    Shut,  // the player needs a higher level
    Open,  // the level is reached, but another one comes first, or the player cannot pay yet
    Next,  // can be learned now
    Learned
};

// A talent in its column.
class TalentSlotController final : public Engine::Component {
public:
    void Setup(const Talents::TalentFacade& talent);
    void SetupBonus(int amount) { _bonusText->SetTextDirectly(std::to_string(amount)); }  // only for perks
    void Show(TalentState state);
    void ShowUnlock() { Clips().Restart("Unlock"); }
    void ShowRefusal() { Clips().Restart("Refuse"); }

    const Talents::TalentFacade& Talent() const { return *talent_; }
    float Height() const { return GetTransform().Rect()->AnchoredPosition().y; }
    Engine::Signal<>& OnClicked() { return GetObject().Get<Engine::Button>().clicked; }

    void OnEnabled() override { Clips().Pose("Unlock", Clips().Length("Unlock")); }  // the last unlocking may have been interrupted

private:
    Engine::Animation& Clips() const { return GetObject().Get<Engine::Animation>(); }

    const Talents::TalentFacade* talent_ = nullptr;

    std::vector<Engine::Handle<Engine::Image>> _icons;
    Engine::Handle<Engine::Object> _unlockedElement;
    Engine::Handle<Engine::Object> _lockedElement;
    Engine::Handle<Engine::Object> _lockElement;
    Engine::Handle<Engine::Object> _bonus;  // only perks have one
    Engine::Handle<Halvene::UI::Label> _bonusText;
    Engine::Handle<IndicatorView> _toUnlockIndicator;

public:
    FIELDS(TalentSlotController, _icons, _unlockedElement, _lockedElement, _lockElement, _bonus, _bonusText, _toUnlockIndicator)
};

}  // namespace Tarnwick::Pellaro::UI
