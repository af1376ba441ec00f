import { useEffect, useState } from 'react';

import { metrics } from '#/config/theme';
import { waitForPaint, waitForIdle } from '#/platform/idle';

/** As many rows as fit on the screen with the greeting above them and the button below. */
const INITIAL_ROW_COUNT = Math.ceil((metrics.height - 230) / 60);

/**
 * Draws the greeting first, the rows that fit on the screen while it fades in, and those below them when all of that
 * stands.
 */
export const useProgressiveRows = <Row>(rows: readonly Row[]): readonly Row[] => {
  const [count, setCount] = useState(0);
  useEffect(() => {
    void waitForPaint()
      .then(() => setCount(INITIAL_ROW_COUNT))
      .then(waitForIdle)
      .then(() => setCount(Infinity));
  }, []);
  return rows.slice(0, count);
};
