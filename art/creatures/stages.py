"""A pet in one file: three figures as the parts `level1` to `level3`, one of which the game shows."""
from kit import budgets
from kit.clips import Clip, clips_from_text
from kit.gltf import write_model

import numpy as np


class Stages:
    """Each figure keeps the skeleton that suits it; its joints get the stage's number behind their names.

    Clips move all three at once, so that a clip may be a waddle for the child and a flight for the grown pet.
    """

    parts = ('level1', 'level2', 'level3')
    pieces = parts

    def __init__(self, *figures):
        self.figures = figures
        self.joints = {'root': (None, (0, 0, 0))}
        for stage, figure in enumerate(figures, 1):
            figure.budget = budgets.PET
            for name, (parent, place) in figure.joints.items():
                self.joints[f'{name}{stage}'] = (f'{parent}{stage}' if parent else 'root', place)
        self.clips, self.pivots = [], {}
        self.notes = {piece: figure.notes.get(figure.name, {}) for piece, figure in zip(self.pieces, figures)}

    def animate(self, *texts, order):
        """Adds the named clips from three pose texts, one a stage; a clip must be of one length in all of them."""
        by_stage = [{clip.name: clip for clip in clips_from_text(text, figure.joints, strict=False)}
                    for text, figure in zip(texts, self.figures)]
        for clips in ([stage[name] for stage in by_stage] for name in order):
            whole = Clip(clips[0].name, clips[0].length, clips[0].loop)
            if len({(clip.name, clip.length, clip.loop) for clip in clips}) > 1:
                raise ValueError(f'the stages differ in clip {whole.name}')
            whole.times = clips[0].times
            for stage, clip in enumerate(clips, 1):
                whole.tracks |= {f'{joint}{stage}': track for joint, track in clip.tracks.items()}
            self.clips.append(whole)

    def build(self, piece):
        stage = self.pieces.index(piece)
        figure = self.figures[stage]
        positions, normals, colours, weights, triangles = figure.build(figure.name)
        first = 1 + sum(len(other.joints) for other in self.figures[:stage])
        wide = np.zeros((len(positions), len(self.joints)))
        wide[:, first:first + weights.shape[1]] = weights
        return positions, normals, colours, wide, triangles

    def save(self, path):
        return write_model(self, path)
