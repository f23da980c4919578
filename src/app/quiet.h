// What answers for modules that a scene does without, under their names. It is bound in the project's container, where every scene looks
// last: a module takes its place by being bound in a scene. There are only headers, so that any test can use it.
#pragma once
#include "engine/container/container.h"
#include "framework/log/log.h"
#include "meta/game/tutorials.h"

namespace App::Quiet {

using Halvene::Log;
using namespace Tarnwick;
using namespace Tarnwick::Pellaro;

// Without lessons, everything that they unlock is open.
struct TutorialFacade : Tutorial::ITutorials {
    bool IsTutorialDisabled() override { return true; }
    bool IsTutorialCompleted(Tutorial::TutorialId) const override { return true; }
    IReadOnlyObservableEvent<Tutorial::TutorialId>& OnTutorialCompleted() const override { return completed; }
    bool TryStartIngameTutorial() override { return false; }
    void StartIngameTutorial(Tutorial::TutorialRunnerType, bool) override { Log::Info("There is nothing to practise here."); }
    ObservableEvent<Tutorial::TutorialId> completed;
};

}  // namespace App::Quiet

namespace App {

inline void BindQuietDefaults(Engine::Container& project)
{
    using namespace Quiet;
    project.Bind<Quiet::TutorialFacade>().As<Tutorial::ITutorials>();
}

}  // namespace App
