// Rings on the grass: the figure that the player steers, the one to which it would pass, and the rest of the team.
#pragma once
#include "engine/animation/animation.h"
#include "engine/graphics/solids/solid.h"
#include "match/records/ingame_state.h"
#include "match/show/figures/figure_view.h"

namespace Tarnwick::Pellaro::Ingame {

// All markers of a figure. They disappear with the whistle, when there is nobody left to steer.
class PlayMarksView final : public Engine::Component {
public:
    void Inject(const IIngameStateFacade& match) { match_ = &match; }
    void OnUpdate() override { _marks->SetActive(!match_->IsPartEnding()); }

private:
    const IIngameStateFacade* match_ = nullptr;
    Engine::Handle<Engine::Object> _marks;

public:
    FIELDS(PlayMarksView, _marks)
};

class IngameCharacterIdleMarkerPresenter final : public FigureView {
public:
    void OnUpdate() override { _marker->SetActive(IsOurs() && !Model().IsSelected.Value() && !Model().IsTargetedByOtherCharacter.Value()); }

private:
    Engine::Handle<Engine::Object> _marker;

public:
    FIELDS(IngameCharacterIdleMarkerPresenter, _marker)
};

class IngameCharacterTargetMarkerPresenter final : public FigureView {
public:
    void OnUpdate() override { _marker->SetActive(IsOurs() && Model().IsTargetedByOtherCharacter.Value()); }

private:
    Engine::Handle<Engine::Object> _marker;

public:
    FIELDS(IngameCharacterTargetMarkerPresenter, _marker)
};

// The steered figure of the player's team has a pointer above it, and an arrow that shows whether it would pass or shoot.
class IngameCharacterSelectedMarkerPresenter final : public FigureView {
public:
    void OnUpdate() override;

private:
    void Begin() override;
    void Select(const bool& isSelected);

    Engine::Handle<Engine::Animation> _marker;
    Engine::Handle<Engine::Solid> _ring;
    Engine::Handle<Engine::Object> _pointer;
    Engine::Handle<Engine::Object> _directionArrow;
    Engine::Handle<Engine::Object> _shootingArrow;
    Engine::Color _notPlayerTeamColor;

public:
    FIELDS(IngameCharacterSelectedMarkerPresenter, _marker, _ring, _pointer, _directionArrow, _shootingArrow, _notPlayerTeamColor)
};

}  // namespace Tarnwick::Pellaro::Ingame
