import { HighlightedParts, useTranslations } from '#/components/text';
import type { CoverCode } from '#/models/rules/covers';

import { COVER_TITLES } from './insuranceTitles';

export const CoverName = ({ code }: { code: CoverCode }) => {
  const t = useTranslations();
  return <HighlightedParts parts={t(COVER_TITLES[code]).split('**')} />;
};
