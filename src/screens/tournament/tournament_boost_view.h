#pragma once
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "meta/player/boosts/boosts_facade.h"
#include "presentation/localization/label.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

// A boost as a small tile. A tap shows its name or, where it is new, its description.
class TournamentBoostView final : public Engine::Component {
public:
    void Inject(const Boosts::BoostsFacade& boosts, UiFacade& ui)
    {
        boosts_ = &boosts;
        ui_ = &ui;
    }
    void Setup(const Boosts::BoostSettings* boost)
    {
        boost_ = boost;
        _bgImage->SetColor(boosts_->GetNatureData(boost->BoostType).MainColor);
        _iconImage->SetSprite(boost->Icon);
        if (_nameText) _nameText->SetText(boost->DisplayName);
    }
    void OnCreated() override
    {
        _button->clicked.Join([this] { ui_->ShowTooltipText(_explains ? boost_->Description : boost_->DisplayName); });
    }

private:
    const Boosts::BoostsFacade* boosts_ = nullptr;
    UiFacade* ui_ = nullptr;
    const Boosts::BoostSettings* boost_ = nullptr;

    Engine::Handle<Engine::Image> _bgImage, _iconImage;
    Engine::Handle<Engine::Button> _button;
    Engine::Handle<Halvene::UI::Label> _nameText;  // null where there is no room
    bool _explains = false;

public:
    FIELDS(TournamentBoostView, _bgImage, _iconImage, _button, _nameText, _explains)
};

}  // namespace Tarnwick::Pellaro::UI
