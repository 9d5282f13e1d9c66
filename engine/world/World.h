#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Stage.h"
#include "engine/world/Volume.h"

struct RayHit {
    Ref<Volume> volume;
    Point point;
    Vec3 normal;
    float distance = 0;
};

// Tracks all volumes in play, reports their overlaps after each fixed step, and casts rays.
class World : public Current<World>, private FixedStepListener {
public:
    explicit World(Stage& stage);
    ~World();

    // The nearest volume on the way; a volume in which the ray starts is ignored.
    // `direction` need not have length 1. Triggers are hit like solids unless only solids are asked for.
    bool ray(Point from, Vec3 direction, float length, unsigned layers, RayHit& hit, bool solidsOnly = false) const;

    // Calls work(Volume&) for each solid whose upright box meets this one.
    template <class Work> void eachSolid(Point centre, Vec3 half, unsigned layers, Work work) const {
        for (Volume* volume : volumes)
            if (volume->solid && layers >> volume->node().layer() & 1 && near(*volume, centre, half))
                work(*volume);
    }

private:
    friend class Volume;
    struct Meeting {  // of a mover with another volume; of two movers the older one stands first
        Volume *a, *b;
        std::uint32_t orderA, orderB;
        float way;  // how far along the mover's way: the overlaps of one step are reported in this order
        bool operator<(const Meeting& other) const { return orderA != other.orderA ? orderA < other.orderA : orderB < other.orderB; }
    };
    void add(Volume& volume);
    void remove(Volume& volume);
    void afterFixedStep() override;
    void sortAlongZ();
    void findMeetings();
    void meetFrom(Volume& mover, std::size_t first);
    void tell(const std::vector<Meeting>& meetings, Component::Callback step);
    static bool near(const Volume& volume, Point centre, Vec3 half);

    Stage& stage;
    std::vector<Volume*> volumes;  // by their lowest z, as of the last step
    std::vector<Meeting> meetings, last, fresh, parted;
    float longest = 0;  // along z: how far back a volume can begin that still reaches here
    std::uint32_t nextOrder = 1;
};
