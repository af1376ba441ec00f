import { useEffect, useState } from 'react';

import { dismissHint, isHintDismissed } from '#/store/dismissedHints';
import type { PersonOwner } from '#/store/profile/savePerson';

import type { DocumentKind, DocumentSlot } from '../shared/profileSections';

/**
 * Returns whether to tell the user that a document can be scanned. After a scan or once closed, the
 * hint for passports stays away until the user opens the traveler again. The one for visas returns
 * with the next form, until the user closes it.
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
  const hide = () => {
    setIsShown(false);
    if (kind === 'passport') closedHints?.add(kind);
  };
  const close = () => {
    hide();
    if (kind === 'visa') void dismissHint(owner, hint);
  };
  return { isShown, hide, close };
};
