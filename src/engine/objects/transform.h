// Where an object is: its own placement below its parent, and the world placement that follows.
#pragma once
#include "engine/values/vector.h"

namespace Engine {

class Object;
class RectTransform;

class Transform {
public:
    explicit Transform(Object& object) : object_(object) {}
    Transform(const Transform&) = delete;
    Transform& operator=(const Transform&) = delete;

    Object& GetObject() const { return object_; }

    Vector3 LocalPosition() const;
    Rotation LocalRotation() const { return localRotation_; }
    Vector3 LocalScale() const { return localScale_; }
    void SetLocalPosition(Vector3 position);
    void SetLocalRotation(Rotation rotation);
    void SetLocalScale(Vector3 scale);

    Vector3 Position() const;
    Rotation WorldRotation() const;
    Vector3 WorldScale() const;  // exact as long as nothing above is both turned and stretched
    void SetPosition(Vector3 position);
    void SetRotation(Rotation rotation);
    void SetWorldScale(Vector3 scale);
    Vector3 Forward() const { return WorldRotation() * Vector3(0, 0, 1); }
    Vector3 Up() const { return WorldRotation() * Vector3(0, 1, 0); }
    Vector3 Right() const { return WorldRotation() * Vector3(1, 0, 0); }
    void SetForward(Vector3 forward) { SetRotation(LookRotation(forward)); }

    const Matrix4& LocalToWorld() const;
    Vector3 ToWorld(Vector3 localPoint) const;
    Vector3 ToLocal(Vector3 worldPoint) const;

    void Changed();             // the parent has changed, or something above it
    void ArrangementChanges();  // the object's activity, order or parent; called before and after it moves

    // On a canvas the place follows from a rectangle; elsewhere there is none.
    RectTransform* Rect() const { return rect_; }
    void SetRect(RectTransform* rect) { rect_ = rect; }

private:
    const Transform* Above() const;
    void Invalidate();

    Object& object_;
    RectTransform* rect_ = nullptr;
    mutable Vector3 localPosition_{0};
    Rotation localRotation_ = noRotation;
    Vector3 localScale_{1};
    mutable Matrix4 localToWorld_{1};
    mutable bool isCurrent_ = false;
};

}  // namespace Engine
