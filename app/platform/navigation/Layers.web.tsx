import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';

import { INERT_SELECTOR } from '#/platform/focus/focusOn.web';
import { focusOnScreen } from '#/platform/focus/focusOnScreen.web';
import { onFirstHeading } from '#/platform/focus/onFirstHeading.web';
import { saveFocus } from '#/platform/focus/saveFocus.web';
import { waitForPaint } from '#/platform/idle';
import { isMotionReduced } from '#/platform/motion';

import { addHostStyles, motionDuration } from './hostStyles';
import type { Layer, LayersProps } from './Layer';
import { type RenderedLayer, getNextLayers, finishMoves } from './layerMotion';
import { isBrowserTransition } from './systemBack.web';

/** Read it while the module loads: later, the page has the title of a screen. */
const APP_NAME = document.title;

const isOpaque = ({ layer, move, isLeaving }: RenderedLayer) =>
  layer.modal !== 'overFullScreen' &&
  !isLeaving &&
  (move === undefined || move === 'recede' || move === 'return' || isMotionReduced());

const findHidden = (rendered: readonly RenderedLayer[]): Set<string> => {
  const highestCover = rendered.findLastIndex(isOpaque);
  const hidden = rendered.filter(
    ({ isLeaving, move }, index) =>
      index < highestCover || (isLeaving && (!move || isMotionReduced())),
  );
  return new Set(hidden.map(({ layer }) => layer.key));
};

/**
 * Moves the keyboard focus to the layer that has opened, and back when it closes. Waits for the
 * paint first, because moving the focus makes browsers compute the layout.
 */
const useFocusOnTop = (topKey: string | undefined) => {
  const container = useRef<HTMLDivElement>(null);
  const restoreFocus = useRef(new WeakMap<Element, () => void>());
  const previousKey = useRef(topKey);
  useLayoutEffect(() => {
    const find = (key: string | undefined) =>
      [...(container.current?.children ?? [])].find(
        (child): child is HTMLElement => child instanceof HTMLElement && child.dataset.key === key,
      );
    const previous = find(previousKey.current);
    const top = find(topKey);
    previousKey.current = topKey;
    if (!top || previous === top) return;

    const { activeElement, body } = document;
    if (previous && (activeElement === body || previous.contains(activeElement))) {
      restoreFocus.current.set(previous, saveFocus());
    }
    let isCanceled = false;
    void waitForPaint().then(() => {
      // A screen that opens below an overlay gets the focus when that closes.
      if (isCanceled || top.contains(document.activeElement) || top.closest(INERT_SELECTOR)) return;
      restoreFocus.current.get(top)?.();
      if (!top.contains(document.activeElement)) focusOnScreen(top);
    });
    return () => {
      isCanceled = true;
    };
  }, [topKey]);
  return container;
};

/**
 * Uses the first heading as the accessible name of a layer without a title. Sets the attribute
 * directly, so that nothing renders again.
 */
const useHeadingAsName = (top: Layer | undefined, container: RefObject<HTMLDivElement | null>) => {
  const key = top && !top.title ? top.key : undefined;
  useEffect(() => {
    const element = key && container.current?.querySelector(`[data-key="${key}"]`);
    if (!element) return;
    return onFirstHeading(element, (heading) => element.setAttribute('aria-label', heading));
  }, [key, container]);
};

const getRole = (layer: Layer, first: Layer | undefined) => {
  if (layer.modal) return 'dialog';
  return layer === first ? undefined : 'group';
};

export const Layers = ({ layers }: LayersProps) => {
  const [target, setTarget] = useState(layers);
  const [rendered, setRendered] = useState<readonly RenderedLayer[]>(() =>
    getNextLayers([], layers),
  );
  if (target !== layers) {
    setTarget(layers);
    setRendered(getNextLayers(isBrowserTransition() ? [] : rendered, layers));
  }

  useLayoutEffect(addHostStyles, []);
  const isMoving = rendered.some(({ move }) => move !== undefined);
  const isChanging = isMoving || rendered.some(({ isLeaving }) => isLeaving);
  useEffect(() => {
    if (!isChanging) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isCanceled = false;
    // Also without an animation, closed layers are removed only after the next paint, so that the
    // new screen appears sooner.
    void waitForPaint().then(() => {
      if (!isCanceled)
        timer = setTimeout(() => setRendered(finishMoves), isMoving ? motionDuration() : 0);
    });
    return () => {
      isCanceled = true;
      clearTimeout(timer);
    };
  }, [isChanging, isMoving, rendered]);

  const topKey = layers.at(-1)?.key;
  const container = useFocusOnTop(topKey);
  const hidden = findHidden(rendered);
  useHeadingAsName(layers.length > 1 ? layers.at(-1) : undefined, container);
  return (
    <div className="nv-layers" ref={container}>
      {rendered.map(({ layer, move, isLeaving }) => {
        const isHidden = hidden.has(layer.key);
        const isBelow = !isHidden && (isLeaving || layer.key !== topKey);
        // Browsers expose the role of a hidden layer to screen readers.
        const role = isHidden ? undefined : getRole(layer, layers[0]);
        return (
          <div
            key={layer.key}
            data-key={layer.key}
            className="nv-layer"
            data-move={move}
            data-hidden={isHidden || undefined}
            data-press-blocked={(isBelow && isMoving) || undefined}
            inert={isBelow && !isMoving}
            tabIndex={-1}
            role={role}
            aria-modal={role === 'dialog' || undefined}
            aria-label={role && (layer.title || APP_NAME)}
          >
            {layer.content}
          </div>
        );
      })}
    </div>
  );
};
