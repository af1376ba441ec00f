import { useLayoutEffect, useRef } from 'react';
import type { CellRendererProps, LayoutChangeEvent } from 'react-native';

import { waitForPaint } from '#/platform/idle';

/** Rows take the width of the list. */
const style = { display: 'flex', flexDirection: 'column' } as const;

/** The keyboard goes on in the row that takes the place of one that goes away. */
const focusRow = (row: Element | null): void =>
  row?.querySelector<HTMLElement>('[tabindex="0"]')?.focus({ preventScroll: true });

/**
 * Tells its list where it stands also when only the rows above have grown, and that the keyboard is in it. Without
 * it the list scrolls to wrong places, and takes away the row that somebody is on.
 */
export const ListCell = <Item,>({
  onLayout,
  onFocusCapture,
  children,
}: CellRendererProps<Item>) => {
  const cell = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const { current } = cell;
    if (!current?.parentElement || !onLayout) return;
    let told = '';
    const watcher = new ResizeObserver(() => {
      const { offsetLeft: x, offsetTop: y, offsetWidth: width, offsetHeight: height } = current;
      const place = `${y} ${height}`;
      if (place === told) return;
      told = place;
      onLayout({ nativeEvent: { layout: { x, y, width, height } } } as LayoutChangeEvent);
    });
    watcher.observe(current);
    watcher.observe(current.parentElement);
    return () => watcher.disconnect();
  }, [onLayout]);
  useLayoutEffect(() => {
    const row = cell.current;
    return () => {
      if (row?.contains(document.activeElement))
        focusRow(row.nextElementSibling ?? row.previousElementSibling);
    };
  }, []);
  // The list is rendered again for it, which a press that brings the focus shall not wait for.
  const noteFocus = () => void waitForPaint().then(onFocusCapture as () => void);
  return (
    <div ref={cell} style={style} onFocusCapture={noteFocus}>
      {children}
    </div>
  );
};
