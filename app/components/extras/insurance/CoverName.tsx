import { Strong, useTranslations } from '#/components/text';
import type { CoverCode } from '#/models/rules/covers';

import { COVER_TITLES } from './insuranceTitles';

export const CoverName = ({ code }: { code: CoverCode }) => {
  const t = useTranslations();
  const [name, plus] = t(COVER_TITLES[code]).split('**');
  return (
    <>
      {name}
      {plus && <Strong tone="success">{plus}</Strong>}
    </>
  );
};
