import { type ReactNode, useId, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';

import { useBackToClose } from './hooks';
import type { ModalWindowProps } from './ModalWindowProps';

const room = document.createElement('div');
const openWindows: HTMLElement[] = [];
let ground: HTMLElement | null = null;

/** Presses, keys and screen readers reach only the window that opened last. */
const settle = (): void => {
  const top = openWindows.at(-1);
  if (ground) ground.inert = top !== undefined;
  for (const window of openWindows) window.inert = window !== top;
};

/** Everything that windows open over. */
export const WindowsGround = ({ children }: { children: ReactNode }) => {
  const place = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    ground = place.current;
    ground?.after(room);
    settle();
    return () => room.remove();
  }, []);
  return (
    <div ref={place} className="nv-layers">
      {children}
    </div>
  );
};

const OpenWindow = ({ label, isAlert = false, children }: ModalWindowProps) => {
  const panel = useRef<HTMLDivElement>(null);
  const contentId = useId();
  useLayoutEffect(() => {
    const window = panel.current!;
    const former = document.activeElement;
    openWindows.push(window);
    settle();
    window.focus({ preventScroll: true });
    return () => {
      openWindows.splice(openWindows.indexOf(window), 1);
      settle();
      if (former instanceof HTMLElement) former.focus({ preventScroll: true });
    };
  }, []);
  return (
    <div
      ref={panel}
      className="nv-layer"
      data-move="show"
      role={isAlert ? 'alertdialog' : 'dialog'}
      aria-modal
      aria-label={label}
      aria-describedby={isAlert ? contentId : undefined}
      tabIndex={-1}
    >
      <div id={contentId} className="nv-layers">
        {children}
      </div>
    </div>
  );
};

/** A see-through window over everything. The focus stays in it, and returns to where it was afterwards. */
export const ModalWindow = (props: ModalWindowProps) => {
  useBackToClose(props.isOpen, props.onBack);
  return props.isOpen ? createPortal(<OpenWindow {...props} />, room) : null;
};
