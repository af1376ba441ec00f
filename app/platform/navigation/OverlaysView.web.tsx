/*
 * Draws the app and, above it, a layer with the open overlays. One flag, true while at least one
 * overlay exists, makes the app's container inert, shows the layer and moves the focus, so the
 * three cannot disagree.
 */
import { useEffect, useLayoutEffect } from 'react';

import { preventDoubleTapFocus } from '#/platform/touch/preventDoubleTapFocus.web';

import { InertContainer } from './InertContainer';
import { restoreLostFocus, useFocusWhileOpen } from './focus.web';
import { addHostStyles } from './hostStyles';
import { ModalWindowHost } from './ModalWindow';
import type { OverlaysProps } from './OverlaysProps';

export const OverlaysView = ({ children, overlays }: OverlaysProps) => {
  useLayoutEffect(addHostStyles, []);
  useEffect(restoreLostFocus, []);
  useEffect(preventDoubleTapFocus, []);
  const isInert = overlays.length > 0;
  // A second overlay leaves the flag true, so focus moves only for the first to open and the last
  // to close.
  const panel = useFocusWhileOpen(isInert);
  return (
    <>
      <InertContainer isInert={isInert}>
        <ModalWindowHost>{children}</ModalWindowHost>
      </InertContainer>
      <div ref={panel} className="nv-layer" data-hidden={!isInert || undefined} tabIndex={-1}>
        {overlays.map((overlay) => (
          <div key={overlay.key} className="nv-layer">
            {overlay}
          </div>
        ))}
      </div>
    </>
  );
};
