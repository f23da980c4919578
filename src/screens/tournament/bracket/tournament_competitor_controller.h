#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/canvas_group.h"
#include "engine/canvas/graphics/image.h"
#include "meta/game/data/data_facade.h"
#include "meta/outfits/photo.h"
#include "meta/tournament/tournament_data.h"
#include "presentation/localization/label.h"
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::UI {

// One side of a match in a cup's tree: a competitor, nobody yet, or one who is out. Objects are reused, so Setup sets everything.
class TournamentCompetitorController final : public Engine::Component {
public:
    void Inject(DataFacade& data) { data_ = &data; }

    void Setup(Tournament::Competitor competitor);  // null: nobody yet
    void SetDefeated();
    void SetEmpty();
    void PlayRevealAnimation();            // shows the competitor from Setup
    Engine::Task<> PlaySearchAnimation();  // ends when the competitor is found
    void SetRandomSearchAvatar();          // a new face during the search
    OPERATIONS(TournamentCompetitorController, SetRandomSearchAvatar)

    void OnDisabled() override { EndTasks(); }

private:
    void Show(bool isSomebody);
    Engine::Task<> Reveal();

    DataFacade* data_ = nullptr;
    Tournament::Competitor competitor_;

    Engine::Handle<Engine::CanvasGroup> _group;
    Engine::Handle<Outfits::Photo> _avatarImage;
    Engine::Handle<Halvene::UI::Label> _nickText, _levelText;
    Engine::Handle<Engine::Image> _bgImage;
    Engine::Sprite _regularBg, _playerBg, _defeatedBg;
    float _defeatedAlpha = 0.6f;
    Engine::Handle<Engine::Object> _emptyTextObject, _defeatedOverlayObject;
    std::vector<Outfits::OutfitPartsData> _searchAvatars;
    FloatRange _searchDuration;  // seconds
    Engine::Handle<Engine::Animation> _animation;
    std::string _searchAnimation, _revealAnimation, _playerIdleAnimation;

public:
    FIELDS(TournamentCompetitorController, _group, _avatarImage, _nickText, _levelText, _bgImage, _regularBg, _playerBg, _defeatedBg,
           _defeatedAlpha, _emptyTextObject, _defeatedOverlayObject, _searchAvatars, _searchDuration, _animation, _searchAnimation,
           _revealAnimation, _playerIdleAnimation)
};

}  // namespace Tarnwick::Pellaro::UI
