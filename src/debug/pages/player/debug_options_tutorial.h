/*
 * Declares a page on top of CardMaker for getting past the tutorials, with wins reported to the
 * backend where needed.
 */
#pragma once
#include "debug/pages/player/card_maker.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Completes the lessons or skips them.
class DebugOptions_Tutorial final : public CardMaker {
public:
    DebugOptions_Tutorial();

private:
    Engine::Task<Backend::BackendResponse<>> ReportWin(int difference);
    Engine::Task<> FinishIngameTutorial();
    void GoToTutorialMatch();
    Engine::Task<> MarkAllTutorialsAsCompleted();
};

}  // namespace Tarnwick::Pellaro::DebugOptions
