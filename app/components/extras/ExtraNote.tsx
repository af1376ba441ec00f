import { Text, useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { ancillaryTypes, zivAncillaryType } from '#/models/cart/ancillaryTypes';

const notes: Readonly<Record<string, TranslationKey | undefined>> = {
  [ancillaryTypes.QVK]: 'NATIVE_EXTRAS_FREE_ASSISTANCE',
  [zivAncillaryType]: 'NATIVE_EXTRAS_BRIDGE_NOTE',
};

/** Says what travelers have to know before they buy an extra, such as what they get for free. */
export const ExtraNote = ({ type }: { type?: string | null }) => {
  const t = useTranslations();
  const note = notes[type ?? ''];
  return note ? <Text>{t(note)}</Text> : null;
};
