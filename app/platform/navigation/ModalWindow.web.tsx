import { type ReactNode, useId, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';

import { saveFocus } from '#/platform/focus/saveFocus.web';

import { useBackToClose, useIsOnTop, useScreenId } from './hooks';
import type { ModalWindowProps } from './ModalWindowProps';
import { Navigation } from './Navigation';

const portalRoot = document.createElement('div');
const openWindows: HTMLElement[] = [];
let pageElement: HTMLElement | null = null;

/** Presses, keys and screen readers reach only the window on top: that of an overlay, or the one that opened last. */
const updateInert = (): void => {
  const top = openWindows.findLast((window) => !portalRoot.contains(window)) ?? openWindows.at(-1);
  if (pageElement) pageElement.inert = top !== undefined;
  for (const window of openWindows) window.inert = window !== top;
};

/** Everything that windows open over. */
export const ModalWindowHost = ({ children }: { children: ReactNode }) => {
  const place = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    pageElement = place.current;
    pageElement?.after(portalRoot);
    updateInert();
    return () => portalRoot.remove();
  }, []);
  return (
    <div ref={place} className="nv-layers">
      {children}
    </div>
  );
};

/** What an alert has to say beside its title and its buttons, which are said by themselves. */
const findMessages = (window: HTMLElement): Element[] =>
  [...window.querySelectorAll('[dir="auto"]')].filter(
    (text) => !text.closest('h1, h2, h3, [role="heading"], button, a, [aria-hidden="true"]'),
  );

const OpenWindow = ({ label, isAlert = false, children }: ModalWindowProps) => {
  const panel = useRef<HTMLDivElement>(null);
  const id = useId();
  // It waits unseen while another screen lies over its own.
  const isShown = useIsOnTop();
  useLayoutEffect(() => {
    if (!isShown) return;
    const window = panel.current!;
    if (isAlert) {
      const ids = findMessages(window).map((text, index) => (text.id ||= `${id}${index}`));
      window.setAttribute('aria-describedby', ids.join(' '));
    }
    const leadBack = saveFocus();
    openWindows.push(window);
    updateInert();
    window.focus({ preventScroll: true });
    return () => {
      openWindows.splice(openWindows.indexOf(window), 1);
      updateInert();
      leadBack();
    };
  }, [isShown, isAlert, id]);
  return (
    <div
      ref={panel}
      className="nv-layer"
      data-hidden={!isShown || undefined}
      data-move="show"
      role={isAlert ? 'alertdialog' : 'dialog'}
      aria-modal
      aria-label={label}
      tabIndex={-1}
    >
      <div className="nv-layers">{children}</div>
    </div>
  );
};

/** A see-through window over everything. The focus stays in it, and returns to where it was afterwards. */
export const ModalWindow = (props: ModalWindowProps) => {
  useBackToClose(props.isOpen, props.onBack);
  const isInOverlay = Navigation.isOverlay(useScreenId());
  if (!props.isOpen) return null;
  const window = <OpenWindow {...props} />;
  // An overlay lies over the windows of all pages, and nothing of theirs can be reached meanwhile.
  return isInOverlay ? window : createPortal(window, portalRoot);
};
