import { useLayoutEffect, useRef } from 'react';
import type { CellRendererProps, LayoutChangeEvent } from 'react-native';

import { waitForPaint } from '#/platform/idle';

const style = { display: 'flex', flexDirection: 'column' } as const;

const focusRow = (row: Element | null): void =>
  row?.querySelector<HTMLElement>('[tabindex="0"]')?.focus({ preventScroll: true });

/**
 * Reports the layout of a row also when only the rows above it have grown, and reports when the row
 * gets the keyboard focus. Without this, the list scrolls to wrong positions, and removes the row
 * that has the focus.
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
    let reportedLayout = '';
    const observer = new ResizeObserver(() => {
      const { offsetLeft: x, offsetTop: y, offsetWidth: width, offsetHeight: height } = current;
      const layout = `${y} ${height}`;
      if (layout === reportedLayout) return;
      reportedLayout = layout;
      onLayout({ nativeEvent: { layout: { x, y, width, height } } } as LayoutChangeEvent);
    });
    observer.observe(current);
    observer.observe(current.parentElement);
    return () => observer.disconnect();
  }, [onLayout]);
  useLayoutEffect(() => {
    const row = cell.current;
    return () => {
      if (row?.contains(document.activeElement))
        focusRow(row.nextElementSibling ?? row.previousElementSibling);
    };
  }, []);
  // The list renders again when it gets this event. A press that moves the focus must not wait for
  // that.
  const reportFocus = () => void waitForPaint().then(onFocusCapture as () => void);
  return (
    <div ref={cell} style={style} onFocusCapture={reportFocus}>
      {children}
    </div>
  );
};
