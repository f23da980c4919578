// Base class for components that show one thing about a figure. They are on the figure's picture or below it, and do nothing without a
// figure, as in the preview of a template.
#pragma once
#include "match/show/figures/character_body.h"
#include "match/show/show_once.h"

namespace Tarnwick::Pellaro::Ingame {

class FigureView : public Engine::Component {
public:
    void OnCreated() final
    {
        body_ = GetObject().FindAbove<CharacterBody>();
        if (body_ && body_->Character()) Begin();
        else SetEnabled(false);
    }

protected:
    virtual void Begin() {}  // the figure is known; effects can be shown only from the first update on

    CharacterBody& Body() const { return *body_; }
    IngameCharacterFacade& Character() const { return *body_->Character(); }
    const IngameCharacterModel& Model() const { return Character().Model(); }
    bool IsOurs() const { return Character().TeamData().IsPlayerTeam; }

    // The effect stays there when the figure runs on.
    void ShowBeside(const VfxEffect& effect, Engine::Vector3 position) const { ShowOnce(effect, *Body().GetObject().Parent(), position); }

    static void ShowWhile(bool isWanted, VfxEffect& effect)
    {
        if (isWanted == effect.IsShown()) return;
        if (isWanted) effect.Show();
        else effect.StopEmit();
    }

private:
    CharacterBody* body_ = nullptr;
};

}  // namespace Tarnwick::Pellaro::Ingame
