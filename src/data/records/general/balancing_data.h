// The base of every row of a balancing table.
#pragma once

namespace Tarnwick::BackendModel {

struct BalancingData {};

}  // namespace Tarnwick::BackendModel
