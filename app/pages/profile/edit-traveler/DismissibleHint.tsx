import { useEffect, useState } from 'react';

import { Notice } from '#/components/page/Notice';
import { dismissHint, isHintDismissed, type PersonHint } from '#/store/dismissedHints';
import type { PersonOwner } from '#/store/savePerson';

interface Props {
  owner: PersonOwner;
  hint: PersonHint;
  children: string;
}

export const DismissibleHint = ({ owner, hint, children }: Props) => {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    void isHintDismissed(owner, hint).then((isDismissed) => setShown(!isDismissed));
  }, [owner, hint]);
  const close = () => {
    setShown(false);
    void dismissHint(owner, hint);
  };
  return isShown && <Notice onClose={close}>{children}</Notice>;
};
