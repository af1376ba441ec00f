import { useEffect, useState } from 'react';

import { metrics } from '#/config/theme';
import { waitForPaint, waitForIdle } from '#/platform/idle';

const INITIAL_ROW_COUNT = Math.ceil((metrics.height - 230) / 60);

/**
 * Returns no rows for the first render, then as many as fit on the screen, and all of them once the
 * app is idle. This way the greeting appears without waiting for the list.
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
