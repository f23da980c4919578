#pragma once

namespace Engine {

enum class Axis { Horizontal, Vertical };  // also the index into a vector

}  // namespace Engine
