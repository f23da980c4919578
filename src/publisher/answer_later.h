// How this device stands in for a service outside of the program: every request gets one answer, in a later frame.
//
//     Task<DeviceAnswer> FetchAdvertisingIdInfo() override { return AnswerLater(DeviceAnswer{.id = id_}); }
#pragma once
#include "engine/flows/waits.h"

namespace Halvene {

template <class Answer> Engine::Task<Answer> AnswerLater(Answer answer)
{
    co_await Engine::NextFrame{};
    co_return answer;
}

}  // namespace Halvene
