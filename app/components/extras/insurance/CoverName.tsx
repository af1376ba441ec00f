import { Strong, useTexts } from '#/components/text';
import type { CoverCode } from '#/models/rules/covers';

import { COVER_TITLES } from './titles';

/** What a cover is called, with the "plus" of the larger version in green. */
export const CoverName = ({ code }: { code: CoverCode }) => {
  const t = useTexts();
  const [name, plus] = t(COVER_TITLES[code]).split('**');
  return (
    <>
      {name}
      {plus && <Strong tone="good">{plus}</Strong>}
    </>
  );
};
