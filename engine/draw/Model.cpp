/*
 * Keeps a node's model loaded, posed and drawn. Loading hangs on data(), which compares the wanted
 * name with the loaded one and, when they differ, fetches the model and ties the looks to its
 * parts again. draw() goes from there to pose(), which turns joints into matrices, and then adds
 * an item for each part that is shown. Looks are kept by part name, so one can be set before the
 * model has such a part.
 */
#include "engine/draw/Model.h"
#include "engine/base/Logging.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Joint.h"
#include "engine/draw/ModelData.h"
#include "engine/draw/ModelPart.h"
#include "engine/draw/Models.h"
#include "engine/draw/Pictures.h"
#include "engine/scene/Description.h"
#include <algorithm>

static constexpr float POSED = 2;  // how far a pose may reach, in sizes of the rest pose

// Defined here because the header merely declares JointPose and Rows, and the vectors of them need
// the whole types.
Model::Model() = default;
Model::~Model() = default;

const ModelData* Model::data() {
    if (loadedName != model) {
        // Noted first, so that a call back into data() during carry() finds nothing left to load.
        loadedName = model;
        loaded = model.empty() ? nullptr : &Models::current().get(model);
        posed = false;
        findLooks();
        carry();
    }
    return loaded;
}
Vec3 Model::low() { return data() ? loaded->low : Vec3{}; }
Vec3 Model::high() { return data() ? loaded->high : Vec3{}; }

// --- Parts ---

void Model::created() {
    node().eachBelow<ModelPart>([this](ModelPart& part) {
        if (part.node().componentAbove<Model>().get() != this)
            return;
        part.model = this;
        look(part.name()).shown = part.inPlay();
    });
}
void Model::findLooks() {
    // With the parts body, cape and sword and a single look, for the sword, this ends up as {-1,
    // -1, 0}.
    lookOf.assign(loaded ? loaded->parts.size() : 0, -1);
    for (std::size_t i = 0; i < looks.size(); ++i) {
        looks[i].place = loaded ? loaded->part(looks[i].part) : -1;
        if (looks[i].place >= 0)
            lookOf[std::size_t(looks[i].place)] = int(i);
        else if (loaded)
            logWarning("model {} has no part \"{}\"", model, looks[i].part);
    }
}
Model::Look& Model::look(std::string_view part) {
    // Loads a changed model first. The reference returned below holds until another look is added,
    // which may move the list.
    data();
    for (Look& look : looks)
        if (look.part == part)
            return look;
    looks.push_back({std::string(part), true, {}, nullptr, -1});
    findLooks();
    return looks.back();
}
void Model::showPart(std::string_view part, bool shown) { look(part).shown = shown; }

// --- The pose ---

void Model::pose() {
    const ModelData& data = *loaded;
    joints.resize(data.joints.size());
    const Ref<ClipPlayer> player = node().component<ClipPlayer>();
    // The player is asked even when there is a pose, and the rest is skipped if it returns false.
    // Without a player the rest pose is set once and kept.
    if (player ? !player->pose(data, joints) && posed : posed)
        return;
    if (!player)
        for (std::size_t i = 0; i < joints.size(); ++i)
            joints[i] = data.joints[i].rest;
    posed = true;
    placed.resize(joints.size());
    data.place(joints.data(), placed.data());
    bones.resize(data.bones.size());
    // The right factor counts first: from the mesh at rest into the joint's own space, then to
    // where the joint is now.
    for (std::size_t i = 0; i < bones.size(); ++i)
        bones[i] = placed[std::size_t(data.bones[i].joint)] * data.bones[i].toJoint;
}
Placement Model::jointPlacement(std::string_view joint) {
    const int place = data() ? loaded->joint(joint) : -1;
    if (place < 0)
        return node().placement();
    pose();
    return node().placement() * placed[std::size_t(place)].placement();
}
void Model::carry() {
    for (std::size_t i = 0; i < carried.size(); ++i)
        carried[i]->follow();
}

void Model::draw(DrawList& list) {
    if (!data() || colour.a * alpha <= 0)
        return;
    Placement place = node().placement();
    if (backdrop)
        place.at = list.view.eye + (place.at - Point{});
    // Tests a ball around the box, its radius the scaled half diagonal: half sizes (1, 2, 2) at
    // scale 2 give 6, or 12 with more than one joint.
    const Vec3 half = (loaded->high - loaded->low) * 0.5f, reach{length(place.x), length(place.y), length(place.z)};
    if (!backdrop && !list.sees(place.point(loaded->low + half), length(half * reach) * (loaded->joints.size() > 1 ? POSED : 1)))
        return;
    // The result isn't used: this counts on get() filling the very object that `loaded` points to.
    if (loaded->released())  // it stood outside the tree when its meshes were freed
        Models::current().get(model);
    pose();
    if (picture != pictureName) {
        pictureName = picture;
        loadedPicture = picture.empty() ? nullptr : &Pictures::current().get(picture);
    }
    DrawItem item;
    item.order = order;
    item.flash = flash;
    item.picture = loadedPicture;
    item.pictureOffset = pictureOffset;
    auto flag = [](bool on, unsigned flag) { return on ? flag : 0u; };
    const unsigned flags = flag(!light, DrawItem::NoLight) | flag(!haze || backdrop, DrawItem::NoHaze) | flag(backdrop, DrawItem::Backdrop)
                           | flag(additive, DrawItem::Additive);
    for (std::size_t i = 0; i < loaded->parts.size(); ++i) {
        const ModelData::Part& part = loaded->parts[i];
        const Look* look = lookOf[i] < 0 ? nullptr : &looks[std::size_t(lookOf[i])];
        if (look && !look->shown)
            continue;
        item.mesh = part.mesh.get();
        // Skinned parts get their joints through `bones`; the others move whole with a single
        // joint.
        item.place = part.skinned ? place : place * placed[std::size_t(part.joint)].placement();
        item.bones = part.skinned ? &bones[0].row[0][0] : nullptr;
        item.boneCount = part.skinned ? int(bones.size()) : 0;
        item.colour = look ? colour * look->colour : colour;
        item.colour.a *= alpha;
        item.flags = flags | flag(outline && part.outline, DrawItem::Outline) | flag(part.glow, DrawItem::NoLight)
                     | flag(part.seeThrough, DrawItem::Transparent);
        list.add(item);
    }
}

void Model::describe(Description<Model>& d) {
    FIELDS(d, model, colour, alpha, flash, outline, light, haze, backdrop, additive, order, picture, pictureOffset);
}
