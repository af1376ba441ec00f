import { useEffect, useLayoutEffect } from 'react';

import { guardFields } from '#/platform/touch/guardFields.web';

import { Covered } from './Covered';
import { keepFocus, useFocusWhileOpen } from './focus.web';
import { addHostStyles } from './hostStyles';
import { WindowsGround } from './ModalWindow';
import type { OverlaysProps } from './OverlaysProps';

/** An overlay tells itself what it is: an alert, or a dialog in a window of its own. */
export const OverlaysView = ({ children, overlays }: OverlaysProps) => {
  useLayoutEffect(addHostStyles, []);
  useEffect(keepFocus, []);
  useEffect(guardFields, []);
  const isCovered = overlays.length > 0;
  const panel = useFocusWhileOpen(isCovered);
  return (
    <>
      <Covered isCovered={isCovered}>
        <WindowsGround>{children}</WindowsGround>
      </Covered>
      <div ref={panel} className="nv-layer" data-hidden={!isCovered || undefined} tabIndex={-1}>
        {overlays.map((overlay) => (
          <div key={overlay.key} className="nv-layer">
            {overlay}
          </div>
        ))}
      </div>
    </>
  );
};
