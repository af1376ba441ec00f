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

/** The page has no other title yet while its code loads. */
const APP_NAME = document.title;

const isOpaque = ({ layer, move, isLeaving }: RenderedLayer) =>
  layer.modal !== 'overFullScreen' &&
  !isLeaving &&
  (move === undefined || move === 'recede' || move === 'return' || isMotionReduced());

/** What is covered, or has left without moving. */
const findHidden = (drawn: readonly RenderedLayer[]): Set<string> => {
  const highestCover = drawn.findLastIndex(isOpaque);
  const hidden = drawn.filter(
    ({ isLeaving, move }, index) =>
      index < highestCover || (isLeaving && (!move || isMotionReduced())),
  );
  return new Set(hidden.map(({ layer }) => layer.key));
};

/**
 * Moves the keyboard's focus to what has opened, and back to where it was when that closes. A browser lays the page
 * out to do so, which shall not keep its picture waiting.
 */
const useFocusOnTop = (topKey: string | undefined) => {
  const container = useRef<HTMLDivElement>(null);
  const leadBack = useRef(new WeakMap<Element, () => void>());
  const formerKey = useRef(topKey);
  useLayoutEffect(() => {
    const find = (key: string | undefined) =>
      [...(container.current?.children ?? [])].find(
        (child): child is HTMLElement => child instanceof HTMLElement && child.dataset.key === key,
      );
    const former = find(formerKey.current);
    const top = find(topKey);
    formerKey.current = topKey;
    if (!top || former === top) return;

    const { activeElement, body } = document;
    if (former && (activeElement === body || former.contains(activeElement))) {
      leadBack.current.set(former, saveFocus());
    }
    let isOver = false;
    void waitForPaint().then(() => {
      // What opens under a notice waits for it to close.
      if (isOver || top.contains(document.activeElement) || top.closest(INERT_SELECTOR)) return;
      leadBack.current.get(top)?.();
      if (!top.contains(document.activeElement)) focusOnScreen(top);
    });
    return () => {
      isOver = true;
    };
  }, [topKey]);
  return container;
};

/** Names a layer without a title by its heading, for who only hears what has opened. Nothing is rendered again for that. */
const useHeadingAsName = (top: Layer | undefined, container: RefObject<HTMLDivElement | null>) => {
  const key = top && !top.title ? top.key : undefined;
  useEffect(() => {
    const place = key && container.current?.querySelector(`[data-key="${key}"]`);
    if (!place) return;
    return onFirstHeading(place, (heading) => place.setAttribute('aria-label', heading));
  }, [key, container]);
};

/** What has opened is a whole of its own; the first layer is the page itself. */
const getRole = (layer: Layer, first: Layer | undefined) => {
  if (layer.modal) return 'dialog';
  return layer === first ? undefined : 'group';
};

/** Draws the layers as plain elements that slide over each other. */
export const Layers = ({ layers }: LayersProps) => {
  const [target, setTarget] = useState(layers);
  const [drawn, setDrawn] = useState<readonly RenderedLayer[]>(() => getNextLayers([], layers));
  if (target !== layers) {
    setTarget(layers);
    setDrawn(getNextLayers(isBrowserTransition() ? [] : drawn, layers));
  }

  useLayoutEffect(addHostStyles, []);
  const isMoving = drawn.some(({ move }) => move !== undefined);
  const isChanging = isMoving || drawn.some(({ isLeaving }) => isLeaving);
  useEffect(() => {
    if (!isChanging) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    // Without motion too, what has left is taken down only after the picture of what is there now.
    void waitForPaint().then(() => {
      if (!isOver) timer = setTimeout(() => setDrawn(finishMoves), isMoving ? motionDuration() : 0);
    });
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isChanging, isMoving, drawn]);

  const topKey = layers.at(-1)?.key;
  const container = useFocusOnTop(topKey);
  const hidden = findHidden(drawn);
  useHeadingAsName(layers.length > 1 ? layers.at(-1) : undefined, container);
  return (
    <div className="nv-layers" ref={container}>
      {drawn.map(({ layer, move, isLeaving }) => {
        const isHidden = hidden.has(layer.key);
        const isBelow = !isHidden && (isLeaving || layer.key !== topKey);
        // A browser still tells of the frame of what it hides.
        const role = isHidden ? undefined : getRole(layer, layers[0]);
        return (
          <div
            key={layer.key}
            data-key={layer.key}
            className="nv-layer"
            data-move={move}
            data-hidden={isHidden || undefined}
            data-shielded={(isBelow && isMoving) || undefined}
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
