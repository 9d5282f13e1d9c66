#pragma once
#include "engine/data/ArchiveCache.h"
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/pets/rules/PetShownModel.h"
struct Pet;

// Knows which pets have their models on this device, builds their figures, and downloads the missing ones. It lives in
// the boot scene; without it every pet counts as packaged.
//
// A packaged pet is the model "pets/" + m_ModelPrefabName. Any other comes as an archive of that name from the setting
// `model_server`, with the files Pet_UI_n.glb and Pet_Game_n.glb. It stays on the device until its m_Version is raised.
class PetModelManager : public Component {
public:
    static inline Ref<PetModelManager> instance;
    int downPetCount = 0, hasDownPetCount = 0;  // archives of the running LoadAllPetAssets, and those that are done

    static PetModelManager& SharedPetModelManager() { return *instance; }
    void Initialize();
    void InitPetModels();

    static bool HasPetModel(PetId petId);      // for screens
    static bool HasPetGameModel(PetId petId);  // for a run; this and the run's figure also take a pet's index in place of its id

    // For screens: shown, in the stage that the pet has reached, 300 to 450 high, with its feet 230 below `parent`.
    static PetShownModel getPetShownModel(PetId petId, Node& parent);
    static PetShownModel getPetShowModelOfArenaEnemy(PetId petId, Node& parent) { return getPetShownModel(petId, parent); }
    // For a run: hidden, with its PetControl. Nothing is built when the model is missing.
    static PetShownModel getPetGameShownModel(PetId petId, bool nextLevel, Node& parent);
    static PetShownModel getPetGameModelOfArenaEnemy(PetId petId, bool, Node& parent) { return getPetGameShownModel(petId, false, parent); }
    static Ref<Node> GetPetEggModel(Node& parent);
    static Ref<Node> GetSuperPetEggModel(Node& parent);

    // One pet, and the callback comes whatever the outcome; below id 1 all pets, without a callback. One download runs at a time.
    void DownloadPetAsset(PetId petId, const CallBack_Void& callback);
    void CancelDownLoadPetAsset();
    bool isDownloading() const { return downloading; }
    float requestProgress() const { return m_PetAssetFromWWW.progress(); }
    static std::string GetPetAssetBundleFileName(const Pet& pet);
    Routine Download(PetId petId, CallBack_Void callback);
    Routine LoadPetAsset(PetId petId, CallBack_Void callback);
    Routine LoadAllPetAssets(bool force);
    void NotePetDownloadFinish();  // raises PetModelDownloadEvent for the oldest download that wasn't announced yet

    void created() override { instance = this; }
    void interfaceStep(float dt) override;
    static void describe(Description<PetModelManager>& d);

private:
    struct ModelNames {
        std::string screen, run;  // empty: missing
    };
    struct Note {
        PetId pet;
        float wait;  // seconds of real time, because a battle stands still behind the download
    };
    static ModelNames modelsOf(PetId petId);
    static ModelNames findModels(const Pet& pet);
    std::string unpack(const Pet& pet);  // returns what went wrong, if anything

    std::vector<ModelNames> petModels;  // by pet index
    ArchiveLoad m_PetAssetFromWWW;
    bool downloading = false;
    std::vector<Note> notes;
};
