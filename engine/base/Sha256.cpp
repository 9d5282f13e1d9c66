#include "engine/base/Sha256.h"
#include <bit>
#include <cstdint>
#include <cstring>

// The first 32 fractional bits of the cube roots of the first 64 primes, and of the square roots of the first 8.
static constexpr std::uint32_t K[64] = {
    0x428a2f98, 0x71374491, 0xb5c0fbcf, 0xe9b5dba5, 0x3956c25b, 0x59f111f1, 0x923f82a4, 0xab1c5ed5, 0xd807aa98, 0x12835b01, 0x243185be,
    0x550c7dc3, 0x72be5d74, 0x80deb1fe, 0x9bdc06a7, 0xc19bf174, 0xe49b69c1, 0xefbe4786, 0x0fc19dc6, 0x240ca1cc, 0x2de92c6f, 0x4a7484aa,
    0x5cb0a9dc, 0x76f988da, 0x983e5152, 0xa831c66d, 0xb00327c8, 0xbf597fc7, 0xc6e00bf3, 0xd5a79147, 0x06ca6351, 0x14292967, 0x27b70a85,
    0x2e1b2138, 0x4d2c6dfc, 0x53380d13, 0x650a7354, 0x766a0abb, 0x81c2c92e, 0x92722c85, 0xa2bfe8a1, 0xa81a664b, 0xc24b8b70, 0xc76c51a3,
    0xd192e819, 0xd6990624, 0xf40e3585, 0x106aa070, 0x19a4c116, 0x1e376c08, 0x2748774c, 0x34b0bcb5, 0x391c0cb3, 0x4ed8aa4a, 0x5b9cca4f,
    0x682e6ff3, 0x748f82ee, 0x78a5636f, 0x84c87814, 0x8cc70208, 0x90befffa, 0xa4506ceb, 0xbef9a3f7, 0xc67178f2};
static constexpr std::uint32_t START[8] = {0x6a09e667, 0xbb67ae85, 0x3c6ef372, 0xa54ff53a, 0x510e527f, 0x9b05688c, 0x1f83d9ab, 0x5be0cd19};

static void addBlock(std::uint32_t (&sum)[8], const unsigned char* block) {
    using std::rotr;
    std::uint32_t words[64];
    for (int i = 0; i < 16; ++i)
        words[i] =
            std::uint32_t(block[4 * i]) << 24 | std::uint32_t(block[4 * i + 1]) << 16 | std::uint32_t(block[4 * i + 2]) << 8 | block[4 * i + 3];
    for (int i = 16; i < 64; ++i) {
        const std::uint32_t a = words[i - 15], b = words[i - 2];
        words[i] = words[i - 16] + (rotr(a, 7) ^ rotr(a, 18) ^ a >> 3) + words[i - 7] + (rotr(b, 17) ^ rotr(b, 19) ^ b >> 10);
    }
    std::uint32_t v[8];
    std::memcpy(v, sum, sizeof v);
    for (int i = 0; i < 64; ++i) {
        const std::uint32_t e = v[4], a = v[0];
        const std::uint32_t first = v[7] + (rotr(e, 6) ^ rotr(e, 11) ^ rotr(e, 25)) + ((e & v[5]) ^ (~e & v[6])) + K[i] + words[i];
        const std::uint32_t second = (rotr(a, 2) ^ rotr(a, 13) ^ rotr(a, 22)) + ((a & v[1]) ^ (a & v[2]) ^ (v[1] & v[2]));
        std::memmove(v + 1, v, 7 * sizeof v[0]);
        v[4] += first;
        v[0] = first + second;
    }
    for (int i = 0; i < 8; ++i)
        sum[i] += v[i];
}

std::string sha256(std::string_view bytes) {
    std::uint32_t sum[8];
    std::memcpy(sum, START, sizeof sum);
    const unsigned char* at = reinterpret_cast<const unsigned char*>(bytes.data());
    std::size_t left = bytes.size();
    for (; left >= 64; left -= 64, at += 64)
        addBlock(sum, at);
    unsigned char last[128] = {};  // what is left, a 1, zeros, and the length in bits
    if (left)
        std::memcpy(last, at, left);
    last[left] = 0x80;
    const std::size_t end = left < 56 ? 64 : 128;
    for (int i = 0; i < 8; ++i)
        last[end - 1 - std::size_t(i)] = static_cast<unsigned char>(std::uint64_t(bytes.size()) * 8 >> (8 * i));
    for (std::size_t i = 0; i < end; i += 64)
        addBlock(sum, last + i);
    std::string text;
    for (std::uint32_t word : sum)
        for (int shift = 28; shift >= 0; shift -= 4)
            text += "0123456789abcdef"[word >> shift & 15];
    return text;
}
