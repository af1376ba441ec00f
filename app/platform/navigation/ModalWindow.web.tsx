import { type ReactNode, useId, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';

import { saveFocus } from '#/platform/focus/saveFocus.web';

import { useBackToClose, useIsOnTop, useScreenId } from './hooks';
import type { ModalWindowProps } from './ModalWindowProps';
import { Navigation } from './Navigation';

const portalRoot = document.createElement('div');
const openWindows: HTMLElement[] = [];
let pageElement: HTMLElement | null = null;

/**
 * Only the top window can be pressed, focused and read: the one of an overlay, or else the one that
 * opened last.
 */
const updateInert = (): void => {
  const top = openWindows.findLast((window) => !portalRoot.contains(window)) ?? openWindows.at(-1);
  if (pageElement) pageElement.inert = top !== undefined;
  for (const window of openWindows) window.inert = window !== top;
};

export const ModalWindowHost = ({ children }: { children: ReactNode }) => {
  const element = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    pageElement = element.current;
    pageElement?.after(portalRoot);
    updateInert();
    return () => portalRoot.remove();
  }, []);
  return (
    <div ref={element} className="nv-layers">
      {children}
    </div>
  );
};

const findMessages = (window: HTMLElement): Element[] =>
  [...window.querySelectorAll('[dir="auto"]')].filter(
    (text) => !text.closest('h1, h2, h3, [role="heading"], button, a, [aria-hidden="true"]'),
  );

const OpenWindow = ({ label, isAlert = false, children }: ModalWindowProps) => {
  const panel = useRef<HTMLDivElement>(null);
  const id = useId();
  // Hidden while another screen covers the window's own screen.
  const isShown = useIsOnTop();
  useLayoutEffect(() => {
    if (!isShown) return;
    const window = panel.current!;
    if (isAlert) {
      const ids = findMessages(window).map((text, index) => (text.id ||= `${id}${index}`));
      window.setAttribute('aria-describedby', ids.join(' '));
    }
    const restoreFocus = saveFocus();
    openWindows.push(window);
    updateInert();
    window.focus({ preventScroll: true });
    return () => {
      openWindows.splice(openWindows.indexOf(window), 1);
      updateInert();
      restoreFocus();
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

export const ModalWindow = (props: ModalWindowProps) => {
  useBackToClose(props.isOpen, props.onBack);
  const isInOverlay = Navigation.isOverlay(useScreenId());
  if (!props.isOpen) return null;
  const window = <OpenWindow {...props} />;
  // An overlay covers the windows of all pages, so its own window must not be among them.
  return isInOverlay ? window : createPortal(window, portalRoot);
};
