/*
 * Adds the privacy policy window to the classes that the engine's vocabulary knows.
 */
#include "engine/templates/vocabulary.h"
#include "publisher/consent/privacy_policy_window.h"

namespace Tarnwick::Pellaro {

void AddPublisherConsentWords() { Engine::Vocabulary::Known().Add<Halvene::Privacy::PrivacyPolicyWindow>(); }

}  // namespace Tarnwick::Pellaro
