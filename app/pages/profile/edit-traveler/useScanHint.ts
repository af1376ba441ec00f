import { useEffect, useState } from 'react';

import { dismissHint, isHintDismissed } from '#/store/dismissedHints';
import type { PersonOwner } from '#/store/profile/savePerson';

import type { DocumentKind, DocumentSlot } from '../shared/profileSections';

/**
 * Returns whether to tell the user that a document can be scanned. Once closed, the hint for visas
 * never returns, and the one for passports returns when the user opens the traveler again. A scan
 * hides the hint.
 */
export const useScanHint = (
  owner: PersonOwner,
  { kind, suffix }: DocumentSlot,
  closedHints?: Set<DocumentKind>,
) => {
  const [isShown, setIsShown] = useState(false);
  const hint = `${kind}s.show_tooltip_${kind}${suffix === '2' ? 2 : 1}` as const;
  useEffect(() => {
    void isHintDismissed(owner, hint).then((isDismissed) =>
      setIsShown(!isDismissed && !closedHints?.has(kind)),
    );
  }, [owner, hint, kind, closedHints]);
  const hide = () => setIsShown(false);
  const close = () => {
    hide();
    if (kind === 'visa') void dismissHint(owner, hint);
    else closedHints?.add(kind);
  };
  return { isShown, hide, close };
};
