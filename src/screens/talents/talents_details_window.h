/*
 * Declares a window that lists the hero's perks and skills, and the two kinds of row in it. The
 * rows keep no link to the model: their Setup puts the values into the view, so a pooled row can
 * serve another perk or skill the next time. The window borrows the facades and reads them in
 * OnWillShow, after Inject has made the two pools.
 */
#pragma once
#include "engine/canvas/controls/slider.h"
#include "meta/outfits/dresser.h"
#include "meta/player/hero/club_facade.h"
#include "meta/player/hero/hero_facade.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// One of the hero's values.
class PerkInfoController final : public Engine::Component {
public:
    void Setup(const Talents::PerkSettings& perk, int value);

private:
    Engine::Handle<Engine::Image> _iconImage;
    Engine::Handle<Label> _nameText;
    Engine::Handle<Engine::Slider> _progressSlider;
    Engine::Handle<Label> _progressAmountText;

public:
    FIELDS(PerkInfoController, _iconImage, _nameText, _progressSlider, _progressAmountText)
};

// A skill, learned or not.
class SkillInfoController final : public Engine::Component {
public:
    // Sets both parts whatever the skill's state, because a reused row still has the look of its
    // last skill.
    void Setup(const Talents::SkillFacade& skill)
    {
        _iconImage->SetSprite(skill.Icon());
        _lockedObject->SetActive(!skill.IsUnlocked().Value());
    }

private:
    Engine::Handle<Engine::Image> _iconImage;
    Engine::Handle<Engine::Object> _lockedObject;

public:
    FIELDS(SkillInfoController, _iconImage, _lockedObject)
};

// An overview of everything that the hero can do.
class TalentsDetailsWindow final : public ModalWindow {
public:
    void Inject(const Talents::TalentsFacade& talents, const Hero::HeroFacade& hero, const Club::ClubFacade& club, ViewPoolFacade& pools);

private:
    void Initialize() override;
    void OnWillShow() override;

    const Talents::TalentsFacade* talents_ = nullptr;
    const Hero::HeroFacade* hero_ = nullptr;
    const Club::ClubFacade* club_ = nullptr;
    // Empty until Inject, because a handler is made from the pool facade, a template and a parent.
    // OnWillShow uses both handlers without a check.
    std::optional<ViewPoolHandler<PerkInfoController>> perks_;
    std::optional<ViewPoolHandler<SkillInfoController>> skills_;

    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<Engine::Button> _bgButton;
    Engine::Handle<Outfits::Dresser> _hero;
    Engine::Handle<PerkInfoController> _perkInfoTemplate;
    Engine::Handle<Engine::Object> _perks;
    Engine::Handle<SkillInfoController> _skillInfoTemplate;
    Engine::Handle<Engine::Object> _skills;

public:
    FIELDS_OF(ModalWindow, TalentsDetailsWindow, _closeButton, _bgButton, _hero, _perkInfoTemplate, _perks, _skillInfoTemplate, _skills)
};

}  // namespace Tarnwick::Pellaro::UI
