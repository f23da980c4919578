#include "match_ai/words.h"

#include "engine/templates/vocabulary.h"
#include "match_ai/balancing/ai_balancing_installer.h"
#include "match_ai/minds/ai_management_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchAiWords()
{
    Engine::Vocabulary::Known().Add<Ingame::AiBalancingInstaller, Ingame::AiManagementInstaller>();
    // a line for each folder with components or tasks
    WORDS_OF(MatchAiDecisions);
    WORDS_OF(MatchAiSteering);
}

}  // namespace Tarnwick::Pellaro
