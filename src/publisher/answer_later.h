// For local stand-ins of external services: returns the answer to a request in a later frame.
//
//     Task<AdvertisingIdInfo> FetchAdvertisingIdInfo() override { return AnswerLater(AdvertisingIdInfo{.Id = id_}); }
#pragma once
#include "engine/flows/waits.h"

namespace Halvene {

template <class Answer> Engine::Task<Answer> AnswerLater(Answer answer)
{
    co_await Engine::NextFrame{};
    co_return answer;
}

}  // namespace Halvene
