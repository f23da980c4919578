/*
 * Declares the list of leagues and the row it is made of. The window borrows its rows from a pool
 * through rows_, which Inject creates, fills them on showing and returns them on hiding. A row
 * knows nothing of other leagues: it gets its stage from the window.
 */
#pragma once
#include "engine/canvas/controls/scroll_view.h"
#include "engine/canvas/graphics/image.h"
#include "meta/league/league_facade.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// Where a league stands relative to the player's current one, by index.
enum class LeagueStage { Completed, Current, ToCome };

class LeagueDetailsController final : public Engine::Component {
public:
    void Setup(LeagueStage stage, const Engine::Sprite& badge, const std::string& name);

private:
    Engine::Handle<Engine::Image> _badgeImage;
    Engine::Handle<Label> _nameText;
    // Completed and current leagues share the first color; only those to come use the second.
    Engine::Color _reachedColor, _toComeColor;  // of the name
    // Each belongs to one stage, so a league to come shows neither.
    Engine::Handle<Engine::Object> _currentLeagueBg, _completedObject;

public:
    FIELDS(LeagueDetailsController, _badgeImage, _nameText, _reachedColor, _toComeColor, _currentLeagueBg, _completedObject)
};

// All leagues, the highest first, scrolled to the player's own.
class LeaguesDetailsWindow final : public ModalWindow {
public:
    // Needs the row template and the scroll view to be set already, since the rows are created
    // under the scroll view's content.
    void Inject(const League::LeagueFacade& leagues, ViewPoolFacade& pools)
    {
        leagues_ = &leagues;
        rows_.emplace(pools, *_rowTemplate, _scroll->Content()->GetObject());
    }

private:
    void Initialize() override;
    void OnWillShow() override;
    // OnWillShow resets the rows too, so a showing starts from an empty list either way.
    void OnHidden() override { rows_->Reset(); }

    const League::LeagueFacade* leagues_ = nullptr;
    std::optional<ViewPoolHandler<LeagueDetailsController>> rows_;

    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<Engine::Button> _bgButton;
    Engine::Handle<Engine::ScrollView> _scroll;
    Engine::Handle<LeagueDetailsController> _rowTemplate;

public:
    FIELDS_OF(ModalWindow, LeaguesDetailsWindow, _closeButton, _bgButton, _scroll, _rowTemplate)
};

}  // namespace Tarnwick::Pellaro::UI
