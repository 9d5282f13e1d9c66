// Fills triangles into a depth buffer with interpolated normals and colours. Used by viewer.py.
#include <math.h>

static float least(float a, float b, float c) { return fminf(a, fminf(b, c)); }
static float most(float a, float b, float c) { return fmaxf(a, fmaxf(b, c)); }

// screen: x, y, depth of each vertex. back: draw the faces turned away instead of the others.
void raster(int count, const int* triangles, const float* screen, const float* normals, const float* colours,
            int width, int height, float* depth, float* normalOut, float* colourOut, int back) {
    for (int i = 0; i < count; i++) {
        const int* t = triangles + 3 * i;
        const float *a = screen + 3 * t[0], *b = screen + 3 * t[1], *c = screen + 3 * t[2];
        // Twice the signed area of the triangle, its sign telling the winding. With a = (0, 0), b
        // = (0, 4), c = (4, 0) it is 0 * 0 - 4 * 4 = -16, which is drawn when back is 0.
        const float area = (b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0]);
        // A zero area is skipped in both modes, so the divisions by area below never meet zero.
        if (back ? area <= 0 : area >= 0)
            continue;
        // The box is cut to the picture. A triangle wholly to the left gets a negative x1 below x0
        // = 0, and the loop doesn't run.
        const int x0 = (int)fmaxf(0, floorf(least(a[0], b[0], c[0])));
        const int x1 = (int)fminf(width - 1, ceilf(most(a[0], b[0], c[0])));
        const int y0 = (int)fmaxf(0, floorf(least(a[1], b[1], c[1])));
        const int y1 = (int)fminf(height - 1, ceilf(most(a[1], b[1], c[1])));
        for (int y = y0; y <= y1; y++)
            for (int x = x0; x <= x1; x++) {
                const float px = x + .5f, py = y + .5f;
                // Dividing by the signed area makes the weights positive inside for either
                // winding. In the triangle above, pixel (0, 0) has its centre at (.5, .5): u =
                // (.25 - 12.25) / -16 = .75, v = .125, w = .125.
                const float u = ((b[0] - px) * (c[1] - py) - (b[1] - py) * (c[0] - px)) / area;
                const float v = ((c[0] - px) * (a[1] - py) - (c[1] - py) * (a[0] - px)) / area;
                const float w = 1 - u - v;
                if (u < 0 || v < 0 || w < 0)
                    continue;
                const float z = u * a[2] + v * b[2] + w * c[2];
                const int pixel = y * width + x;
                // The smaller depth wins, and at equal depth the earlier triangle stays. The
                // buffer is read before it is written, so the caller must fill it with far values
                // first.
                if (z >= depth[pixel])
                    continue;
                depth[pixel] = z;
                // The blended normal isn't brought back to length 1.
                for (int j = 0; j < 3; j++) {
                    normalOut[3 * pixel + j] = u * normals[3 * t[0] + j] + v * normals[3 * t[1] + j] + w * normals[3 * t[2] + j];
                    colourOut[3 * pixel + j] = u * colours[3 * t[0] + j] + v * colours[3 * t[1] + j] + w * colours[3 * t[2] + j];
                }
            }
    }
}
