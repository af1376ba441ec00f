import { useEffect, useState } from 'react';

import { dismissHint, isHintDismissed } from '#/store/dismissedHints';
import type { PersonOwner } from '#/store/savePerson';

import type { DocumentKind, DocumentSlot } from '../shared/profileSections';

/**
 * Whether to tell that a paper can be scanned. Closed on a visa it stays away, on a passport until somebody comes to
 * the traveller again. After a scan nobody needs it for now.
 */
export const useScanHint = (
  owner: PersonOwner,
  { kind, suffix }: DocumentSlot,
  closedHints?: Set<DocumentKind>,
) => {
  const [isShown, setShown] = useState(false);
  const hint = `${kind}s.show_tooltip_${kind}${suffix === '2' ? 2 : 1}` as const;
  useEffect(() => {
    void isHintDismissed(owner, hint).then((isClosed) =>
      setShown(!isClosed && !closedHints?.has(kind)),
    );
  }, [owner, hint, kind, closedHints]);
  const hide = () => setShown(false);
  const close = () => {
    hide();
    if (kind === 'visa') void dismissHint(owner, hint);
    else closedHints?.add(kind);
  };
  return { isShown, hide, close };
};
