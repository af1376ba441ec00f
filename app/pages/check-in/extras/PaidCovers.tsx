import { COVER_CODES, type InsuredTraveler } from '#/models/rules/covers';
import { CoverName } from '#/components/extras/insurance/CoverName';
import { useTranslations } from '#/components/text';

import { PaidDetails } from './PaidDetails';

interface Props {
  travelers: readonly InsuredTraveler[];
  isVisible: boolean;
  onClose: () => void;
}

export const PaidCovers = ({ travelers, isVisible, onClose }: Props) => {
  const t = useTranslations();
  const items = COVER_CODES.map((code) => ({
    key: code,
    title: <CoverName code={code} />,
    names: travelers
      .filter(({ covers }) => covers.some((cover) => cover.code === code && cover.isPaid))
      .map(({ name }) => name),
  })).filter(({ names }) => names.length > 0);
  return (
    <PaidDetails
      {...{ items, isVisible, onClose }}
      title={t('NATIVE_PI_DETAIL_TITLE')}
      text={t('NATIVE_PI_DETAIL_DESC')}
    />
  );
};
