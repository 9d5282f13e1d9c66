#include "engine/base/Sha256.h"
#include <openssl/sha.h>

std::string sha256(std::string_view bytes) {
    unsigned char sum[SHA256_DIGEST_LENGTH];
    SHA256(reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(), sum);
    std::string text;
    for (const unsigned char byte : sum)
        text += {"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]};
    return text;
}
