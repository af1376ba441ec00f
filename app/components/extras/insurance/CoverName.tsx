import { Strong, useTranslations } from '#/components/text';
import type { CoverCode } from '#/models/rules/covers';

import { COVER_TITLES } from './insuranceTitles';

export const CoverName = ({ code }: { code: CoverCode }) => {
  const t = useTranslations();
  return t(COVER_TITLES[code])
    .split('**')
    .map((part, index) =>
      index % 2 ? (
        <Strong key={index} tone="success">
          {part}
        </Strong>
      ) : (
        part
      ),
    );
};
