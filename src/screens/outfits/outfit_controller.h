#pragma once
#include "engine/canvas/controls/button.h"
#include "meta/outfits/outfits_facade.h"
#include "meta/outfits/photo.h"
#include "presentation/localization/label.h"
#include "screens/common/views/indicator_view.h"

namespace Tarnwick::Pellaro::UI {

// An outfit, unlocked or not. Its dot means that the player has it but has not looked at it yet.
class OutfitController final : public Engine::Component {
public:
    void Inject(Outfits::OutfitsFacade& outfits) { outfits_ = &outfits; }

    using Listener = Engine::Action<void(OutfitController&)>;
    void Setup(const Outfits::OutfitFacade& outfit, Listener clicked = {});
    void SetSelected(bool isSelected);  // selecting it also marks it as seen
    const Outfits::OutfitFacade& Outfit() const { return *outfit_; }
    bool IsUnlocked() const { return outfits_->IsUnlocked(outfit_->Id()); }

    void OnCreated() override { GetObject().Get<Engine::Button>().clicked.Join({this, &OutfitController::HandleClick}); }

private:
    void HandleClick() { clicked_(*this); }

    Outfits::OutfitsFacade* outfits_ = nullptr;
    std::optional<Outfits::OutfitFacade> outfit_;
    Listener clicked_;

    Engine::Handle<Outfits::Photo> _icon;
    Engine::Handle<Engine::Image> _background;
    Engine::Handle<Halvene::UI::Label> _nameText;
    Engine::Handle<Engine::Object> _lockObject;
    std::vector<Engine::Handle<Engine::Object>> _selectedMarkers;
    Engine::Handle<IndicatorView> _indicator;

public:
    FIELDS(OutfitController, _icon, _background, _nameText, _lockObject, _selectedMarkers, _indicator)
};

}  // namespace Tarnwick::Pellaro::UI
