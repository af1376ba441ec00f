import { useEffect, useState } from 'react';

import { Notice } from '#/components/page/Notice';
import { dismissHint, isHintDismissed, type PersonHint } from '#/store/dismissedHints';
import type { PersonOwner } from '#/store/profile/savePerson';

interface Props {
  owner: PersonOwner;
  hint: PersonHint;
  children: string;
}

export const DismissibleHint = ({ owner, hint, children }: Props) => {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    void isHintDismissed(owner, hint).then((isDismissed) => setIsShown(!isDismissed));
  }, [owner, hint]);
  const close = () => {
    setIsShown(false);
    void dismissHint(owner, hint);
  };
  return isShown && <Notice onClose={close}>{children}</Notice>;
};
