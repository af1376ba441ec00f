import type { Layer } from './Layer';

type Move = 'push' | 'pop' | 'recede' | 'return' | 'rise' | 'sink' | 'show' | 'hide';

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

export const finishMoves = (rendered: readonly RenderedLayer[]): RenderedLayer[] =>
  rendered.filter(({ isLeaving }) => !isLeaving).map(({ layer }) => toIdleLayer(layer));

/**
 * Compares the rendered layers with the new ones, and selects the animations: a new top layer
 * enters, a closed one leaves. Replaced layers change without an animation.
 */
export const getNextLayers = (
  before: readonly RenderedLayer[],
  layers: readonly Layer[],
): readonly RenderedLayer[] => {
  const previousTop = finishMoves(before).at(-1)?.layer;
  const top = layers.at(-1);
  const next = layers.map(toIdleLayer);
  if (!previousTop || !top || previousTop.key === top.key) {
    const moving = new Map(before.map((rendered) => [rendered.layer.key, rendered]));
    const closing = before.filter(
      ({ isLeaving, layer }) => isLeaving && !layers.some(({ key }) => key === layer.key),
    );
    return [
      ...next.map(({ layer }) => ({ ...moving.get(layer.key), layer, isLeaving: false })),
      ...closing,
    ];
  }

  const isIn = (list: readonly { key: string }[], { key }: Layer) =>
    list.some((layer) => layer.key === key);
  const wasOpen = isIn(
    finishMoves(before).map(({ layer }) => layer),
    top,
  );
  const staysOpen = isIn(layers, previousTop);

  if (!wasOpen && staysOpen && top.animated) {
    return next.map((rendered) => {
      if (rendered.layer === top) return { ...rendered, move: getEnterMove(top) };
      if (rendered.layer.key === previousTop.key && !top.modal)
        return { ...rendered, move: 'recede' };
      return rendered;
    });
  }
  // Unmounting takes time, so closed layers are removed after the new screen has appeared.
  const closed = finishMoves(before)
    .filter(({ layer }) => !isIn(layers, layer))
    .map((rendered) => ({ ...rendered, isLeaving: true }));
  if (wasOpen && !staysOpen && previousTop.animated) {
    const returning = next.map((rendered): RenderedLayer =>
      rendered.layer === top && !previousTop.modal ? { ...rendered, move: 'return' } : rendered,
    );
    const leaving = closed.map((rendered): RenderedLayer =>
      rendered.layer === previousTop ? { ...rendered, move: getExitMove(previousTop) } : rendered,
    );
    return [...returning, ...leaving];
  }
  return [...next, ...closed];
};
