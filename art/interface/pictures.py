"""Pictures of things: renders of the game's models and our own drawings, all with one dark rim, which is what makes them one set."""
import numpy as np
from PIL import Image, ImageEnhance, ImageFilter

RIM = (27, 33, 84)
RIM_WIDTH = .034                           # of the picture's edge


def fitted(image, size):
    """Scaled to fit a square, without bleeding the colour of clear pixels into the edge."""
    k = size / max(image.size)
    premultiplied = image.convert('RGBa').resize((max(1, round(image.width * k)), max(1, round(image.height * k))),
        Image.LANCZOS)
    return premultiplied.convert('RGBA')


def centred(image, width, height=None):
    canvas = Image.new('RGBA', (width, height or width))
    canvas.alpha_composite(image, ((canvas.width - image.width) // 2, (canvas.height - image.height) // 2))
    return canvas


def rim(image, width, colour=RIM):
    """Puts a dark edge of even width round what is drawn; the picture must leave room for it."""
    alpha = image.getchannel('A').filter(ImageFilter.GaussianBlur(width))
    edge = np.clip((np.asarray(alpha, float) / 255 - .06) * 9, 0, 1) * 255
    out = Image.new('RGBA', image.size, colour + (0,))
    out.putalpha(Image.fromarray(edge.astype('uint8')))
    out.alpha_composite(image)
    return out


def sticker(image, size, fill=.88):
    """The picture of a thing: fitted into a square, with the rim that the whole set shares."""
    return rim(centred(fitted(image, size * fill), size), size * RIM_WIDTH)


def layered(*layers):
    """Pictures of one size on top of one another, the first lowest; (image, x, y, size) places a smaller one."""
    base = None
    for layer in layers:
        if base is None:
            base = layer.copy()
        elif isinstance(layer, tuple):
            image, x, y, size = layer
            small = fitted(image, size)
            base.alpha_composite(small, (round(x - small.width / 2), round(y - small.height / 2)))
        else:
            base.alpha_composite(layer)
    return base


def grey(image, light=.75, colour=.08):
    """The picture of something that one does not have yet."""
    alpha = image.getchannel('A')
    out = ImageEnhance.Brightness(ImageEnhance.Color(image.convert('RGB')).enhance(colour)).enhance(light)
    out.putalpha(alpha)
    return out
