import type { Layer } from './Layer';

type Move = 'push' | 'pop' | 'recede' | 'return' | 'rise' | 'sink' | 'show' | 'hide';

/** A layer as it is drawn: at rest, on its way, or on its way out and no longer among the layers. */
export interface RenderedLayer {
  layer: Layer;
  move?: Move;
  isLeaving: boolean;
}

const getEnterMove = ({ modal }: Layer): Move =>
  modal === undefined ? 'push' : modal === 'overFullScreen' ? 'show' : 'rise';

const getExitMove = ({ modal }: Layer): Move =>
  modal === undefined ? 'pop' : modal === 'overFullScreen' ? 'hide' : 'sink';

const toIdleLayer = (layer: Layer): RenderedLayer => ({ layer, isLeaving: false });

/** All layers at rest, the removed ones gone. */
export const finishMoves = (drawn: readonly RenderedLayer[]): RenderedLayer[] =>
  drawn.filter(({ isLeaving }) => !isLeaving).map(({ layer }) => toIdleLayer(layer));

/**
 * How to come from what is drawn to `layers`: a new top one comes in over the former, a removed top
 * one uncovers the next, and one that is replaced makes way at once.
 */
export const getNextLayers = (
  before: readonly RenderedLayer[],
  layers: readonly Layer[],
): readonly RenderedLayer[] => {
  const former = finishMoves(before).at(-1)?.layer;
  const top = layers.at(-1);
  const next = layers.map(toIdleLayer);
  if (!former || !top || former.key === top.key) {
    // Something else changed: what moves goes on moving.
    const moving = new Map(before.map((drawn) => [drawn.layer.key, drawn]));
    const going = before.filter(
      ({ isLeaving, layer }) => isLeaving && !layers.some(({ key }) => key === layer.key),
    );
    return [
      ...next.map(({ layer }) => ({ ...moving.get(layer.key), layer, isLeaving: false })),
      ...going,
    ];
  }

  const isIn = (list: readonly { key: string }[], { key }: Layer) =>
    list.some((layer) => layer.key === key);
  const wasThere = isIn(
    finishMoves(before).map(({ layer }) => layer),
    top,
  );
  const stays = isIn(layers, former);

  if (!wasThere && stays && top.animated) {
    return next.map((drawn) => {
      if (drawn.layer === top) return { ...drawn, move: getEnterMove(top) };
      if (drawn.layer.key === former.key && !top.modal) return { ...drawn, move: 'recede' };
      return drawn;
    });
  }
  // To take them down takes a while, which what is there now need not wait for.
  const gone = finishMoves(before)
    .filter(({ layer }) => !isIn(layers, layer))
    .map((drawn) => ({ ...drawn, isLeaving: true }));
  if (wasThere && !stays && former.animated) {
    const returning = next.map((drawn): RenderedLayer =>
      drawn.layer === top && !former.modal ? { ...drawn, move: 'return' } : drawn,
    );
    const leaving = gone.map((drawn): RenderedLayer =>
      drawn.layer === former ? { ...drawn, move: getExitMove(former) } : drawn,
    );
    return [...returning, ...leaving];
  }
  return [...next, ...gone];
};
