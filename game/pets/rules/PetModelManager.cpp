/*
 * Finds which pet models are on the device, builds figures from them and fetches missing ones. The
 * list petModels holds the names by pet index; InitPetModels() fills it, and unpack() renews an
 * entry after a download. A download is a routine that waits for the archive, writes its models to
 * files and queues a note, which interfaceStep() turns into an event half a second later.
 * DownloadPetAsset() first cancels the running download, because both would share
 * m_PetAssetFromWWW.
 */
#include "game/pets/rules/PetModelManager.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "engine/draw/GltfReader.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "game/core/GameEvents.h"
#include "game/core/Tips.h"
#include "game/pets/rules/DefaultPetModel.h"
#include "game/pets/rules/PetAnimaCtrl.h"
#include "game/pets/rules/PetManager.h"
#include "game/sdk/DeviceServices.h"

static constexpr const char *SCREEN_HOLDER = "world/figures/menu_pet", *RUN_HOLDER = "world/figures/run_pet",
                            *PLACEHOLDER = "screens/pets/parts/absent_pet", *EGG = "world/figures/menu_egg";
static constexpr const char *SCREEN_ASSET = "Pet_UI_", *RUN_ASSET = "Pet_Game_";
static constexpr float FEET_BELOW = 230;
static constexpr float NOTE_DELAY = 0.5f;  // seconds

// File names count pets from 1: id 33 has index 2 and gives Pet_UI_3.
static std::string assetOf(const char* kind, const Pet& pet) { return textOf("{}{}", kind, indexOf(pet.id()).value + 1); }
static std::string packagedModel(const Pet& pet) { return "pets/" + pet.m_ModelPrefabName; }
// The version is part of the name, so after m_Version is raised the older file is no longer found,
// and the pet counts as missing unless it is packaged.
static std::string downloadedModel(const char* kind, const Pet& pet) { return textOf("pets/{}_v{}", assetOf(kind, pet), pet.m_Version); }
static std::string addressOf(const Pet& pet) { return Settings::current().text("model_server") + PetModelManager::GetPetAssetBundleFileName(pet); }
static bool isCached(const Pet& pet) { return ArchiveCache::present() && ArchiveCache::current().has(addressOf(pet), pet.m_Version); }

// --- What is on this device ---

void PetModelManager::Initialize() {
    InitPetModels();
    logDetail("PetModelManager initialized");
}
void PetModelManager::InitPetModels() {
    CancelDownLoadPetAsset();
    petModels.clear();
    // The order of adding makes the position in the list the pet's index, which modelsOf() and
    // unpack() rely on.
    for (int i = 0; i < PetManager::GetPetTotalCount(); ++i) {
        const Pet& pet = *PetManager::getPet(idOf(PetIndex(i)));
        petModels.push_back(findModels(pet));
        logDetail("pet {}: model \"{}\", archive cached: {}", pet.m_PetId, petModels.back().screen, isCached(pet));
    }
}
PetModelManager::ModelNames PetModelManager::findModels(const Pet& pet) {
    const auto find = [&](const char* kind) {
        // The downloaded model is tried first and so takes the place of a packaged one.
        for (const std::string& model : {downloadedModel(kind, pet), packagedModel(pet)})
            if (Files::current().exists(textOf("art/models/{}.glb", model)))
                return model;
        return std::string();
    };
    return {find(SCREEN_ASSET), find(RUN_ASSET)};
}
PetModelManager::ModelNames PetModelManager::modelsOf(PetId petId) {
    const Row<Pet> pet = PetManager::getPet(petId);
    if (!pet)
        return {};
    if (!instance)
        return {packagedModel(*pet), packagedModel(*pet)};
    const std::size_t index = std::size_t(indexOf(petId).value);
    return index < instance->petModels.size() ? instance->petModels[index] : findModels(*pet);  // a newer table may bring more pets
}

bool PetModelManager::HasPetModel(PetId petId) { return !modelsOf(petId).screen.empty(); }
bool PetModelManager::HasPetGameModel(PetId petId) { return !modelsOf(PetManager::idOfAny(petId)).run.empty(); }

// --- Figures ---

static Ref<Node> makeHolder(const char* holderTemplate, const std::string& model, Node& parent) {
    // The copy starts hidden, so the model is set before anything is seen; whoever wants it shown
    // activates it.
    const Ref<Node> holder = Templates::current().copy(holderTemplate, parent, false);
    holder->componentBelow<Model>()->model = model;
    return holder;
}

PetShownModel PetModelManager::getPetShownModel(PetId petId, Node& parent) {
    const std::string model = modelsOf(petId).screen;
    const Ref<Node> root = model.empty() ? Templates::current().copy(PLACEHOLDER, parent, false) : makeHolder(SCREEN_HOLDER, model, parent);
    root->setLocalPosition({0, -FEET_BELOW, 0});
    root->setLayer(parent.layer());
    root->setActive(true);
    const PetShownModel shown{
        .isPrefab = !model.empty(), .petModel = root->component<PetAnimaCtrl>(), .defaultObj = root->component<DefaultPetModel>()};
    // A model name was found, so the pet's row exists: modelsOf() returns empty names for an
    // unknown pet.
    if (shown.isPrefab)
        shown.petModel->AutoFit(PetManager::getPet(petId)->EvolveLevel());
    else
        shown.defaultObj->BindPet(petId);
    return shown;
}

PetShownModel PetModelManager::getPetGameShownModel(PetId petId, bool nextLevel, Node& parent) {
    const Row<Pet> pet = PetManager::getPet(PetManager::idOfAny(petId));
    const std::string model = pet ? modelsOf(pet->id()).run : "";
    if (model.empty())
        return {};
    const Ref<Node> holder = makeHolder(RUN_HOLDER, model, parent);
    // After the last stage there is none ahead, and the present one is shown.
    const EvolveInfo* const next = nextLevel ? pet->stageAhead(pet->m_Level()) : nullptr;
    holder->send("AutoFit", next ? next->evolveLevel : pet->EvolveLevel());
    return {.isPrefab = true, .gamePrefab = holder};
}

static Ref<Node> makeEgg(const char* model, Node& parent) {
    const Ref<Node> egg = makeHolder(EGG, model, parent);
    egg->setLayer(parent.layer());
    egg->setActive(true);
    return egg;
}
Ref<Node> PetModelManager::GetPetEggModel(Node& parent) { return makeEgg("pets/egg", parent); }
Ref<Node> PetModelManager::GetSuperPetEggModel(Node& parent) { return makeEgg("pets/egg_golden", parent); }

// --- Downloads ---

std::string PetModelManager::GetPetAssetBundleFileName(const Pet& pet) { return pet.m_ModelPrefabName + ".archive"; }

void PetModelManager::DownloadPetAsset(PetId petId, const CallBack_Void& callback) {
    CancelDownLoadPetAsset();
    run(petId.value < 1 ? LoadAllPetAssets(false) : LoadPetAsset(petId, callback));
}
void PetModelManager::CancelDownLoadPetAsset() {
    // The routine is ended before its load is cancelled, so that it doesn't go on to unpack a load
    // that was given up. It doesn't reach its own clean-up or its callback either, so the state is
    // reset here.
    endRoutines();
    m_PetAssetFromWWW.cancel();
    m_PetAssetFromWWW = {};
    downloading = false;
}

Routine PetModelManager::LoadPetAsset(PetId petId, CallBack_Void callback) {
    // Being offline only shows a tip: Download() still runs, because the caller waits for the
    // callback.
    if (!DeviceServices::isHaveInternet()) {
        Tips::show("网络异常");
        AWAIT(nextFrame());
    }
    AWAIT(Download(petId, callback));
}
Routine PetModelManager::LoadAllPetAssets(bool force) {
    std::vector<PetId> wanted;
    // Without force, a pet is left out only if it has a screen model and its archive is cached, so
    // a packaged pet is fetched as well when its archive isn't there.
    for (int i = 0; i < PetManager::GetPetTotalCount(); ++i)
        if (const PetId pet = idOf(PetIndex(i)); force || !HasPetModel(pet) || !isCached(*PetManager::getPet(pet)))
            wanted.push_back(pet);
    downPetCount = int(wanted.size());
    // The member is the loop counter, so screens can show the progress; failed downloads count as
    // done too.
    for (hasDownPetCount = 0; hasDownPetCount < downPetCount; ++hasDownPetCount)
        AWAIT(Download(wanted[std::size_t(hasDownPetCount)], {}));
}

Routine PetModelManager::Download(PetId petId, CallBack_Void callback) {
    if (const Row<Pet> row = PetManager::getPet(petId)) {
        const Pet pet = *row;  // the table may be replaced meanwhile
        const bool hasServer = !Settings::current().text("model_server").empty();
        m_PetAssetFromWWW = hasServer ? ArchiveCache::current().load(addressOf(pet), pet.m_Version) : ArchiveLoad();
        downloading = true;
        AWAIT(until([this] { return m_PetAssetFromWWW.done(); }));
        const std::string error = unpack(pet);
        m_PetAssetFromWWW = {};
        downloading = false;
        if (error.empty())
            notes.push_back({petId, NOTE_DELAY});
        else {
            const bool online = DeviceServices::isHaveInternet();
            logError("exception : {}___{}", error, online);
            // A failure while offline says nothing about the cached archives, so they are kept.
            if (online && hasServer)
                ArchiveCache::current().clear();  // so that the next attempt fetches it anew; what was unpacked stays
        }
    }
    // Outside the condition, so that an unknown pet gets its callback too.
    callback();
}

std::string PetModelManager::unpack(const Pet& pet) {
    const Archive* const archive = m_PetAssetFromWWW.archive();
    if (!archive)
        return m_PetAssetFromWWW.error().empty() ? textOf("{} is no archive", addressOf(pet)) : m_PetAssetFromWWW.error();
    // The screen model comes last because HasPetModel() goes by it: if the run model fails, the
    // download ends before a new screen model makes the pet count as present.
    for (const char* kind : {RUN_ASSET, SCREEN_ASSET}) {
        const std::string_view bytes = archive->file(assetOf(kind, pet) + ".glb");
        if (!bytes.starts_with("glTF"))
            continue;
        // Checked before writing, so a damaged file doesn't overwrite a whole one.
        if (!isWholeGltf(bytes))
            return textOf("{} is damaged", assetOf(kind, pet));
        if (!Files::current().write(textOf("files/art/models/{}.glb", downloadedModel(kind, pet)), bytes))
            return textOf("{} can't be saved", assetOf(kind, pet));
    }
    // The names are looked up again so that the pet counts as present without a restart. A pet
    // beyond the list is skipped, since modelsOf() searches its files at each call.
    if (const std::size_t index = std::size_t(indexOf(pet.id()).value); index < petModels.size())
        petModels[index] = findModels(pet);
    return {};
}

void PetModelManager::interfaceStep(float dt) {
    for (Note& note : notes)
        note.wait -= dt;
    // Notes are added with the same delay, so the front one runs out first. One is announced per
    // step, even if several are due.
    if (!notes.empty() && notes.front().wait <= 0)
        NotePetDownloadFinish();
}
void PetModelManager::NotePetDownloadFinish() {
    if (notes.empty())
        return;
    // Taken off the list before the event, so that a listener who calls this method again doesn't
    // announce the same pet twice.
    const PetId pet = notes.front().pet;
    notes.erase(notes.begin());
    GameEventDispatcher::dispatcherEvent(this, PetModelDownloadEvent(pet.value));
}

void PetModelManager::describe(Description<PetModelManager>& d) { d.plain(); }
