import TranslateManager from '#/config/TranslateManager';
import type { LabeledOption } from './frequentFlyerPrograms';

/** Who an emergency contact is to the traveller. The spelling is that of the text keys. */
export const RelationshipKeys = [
  'AUNT',
  'BROTHER',
  'COLLAGUE',
  'COUSIN',
  'COUSINA',
  'DAUGHTER',
  'FATHER',
  'FRIEND',
  'GRANDDAUGHTER',
  'GRANDFATHER',
  'GRANDMOTHER',
  'GRANDSON',
  'MOTHER',
  'NEPHEW',
  'NIECE',
  'OTHER',
  'SISTER',
  'SON',
  'SPOUCE',
  'UNCLE',
] as const;

/** A stored relationship, in capitals, to its key. */
export const RelationshipValues: Readonly<Record<string, string | undefined>> = {
  ...Object.fromEntries(RelationshipKeys.map((key) => [key, key])),
  ABUELA: 'GRANDMOTHER',
  ABUELO: 'GRANDFATHER',
  AMIGO: 'FRIEND',
  'AMIGO O AMIGA': 'FRIEND',
  COLEGA: 'COLLAGUE',
  COLLEAGUE: 'COLLAGUE',
  'COUSIN (FEMALE)': 'COUSINA',
  CÓNYUGE: 'SPOUCE',
  HERMANA: 'SISTER',
  HERMANO: 'BROTHER',
  HIJA: 'DAUGHTER',
  HIJO: 'SON',
  MADRE: 'MOTHER',
  NIETA: 'GRANDDAUGHTER',
  NIETO: 'GRANDSON',
  OTRA: 'OTHER',
  OTRO: 'OTHER',
  PADRE: 'FATHER',
  PRIMO: 'COUSIN',
  PRIMA: 'COUSINA',
  SOBRINA: 'NIECE',
  SOBRINO: 'NEPHEW',
  SPOUSE: 'SPOUCE',
  TÍA: 'AUNT',
  TIA: 'AUNT',
  TÍO: 'UNCLE',
  TIO: 'UNCLE',
};

const getRelationshipText = (key: string): string =>
  TranslateManager.find(`NATIVE_CONTACT_RELATIONSHIP_${key}`) ?? key;

const byCharacterCode = (one: LabeledOption, other: LabeledOption): number => {
  if (one.label === other.label) {
    return 0;
  }
  return one.label < other.label ? -1 : 1;
};

/** The relationships as a picker offers them, by text. What is stored is the text itself. */
export const getRelationshipOptionList = (): LabeledOption[] => {
  // English has one word for some that Spanish tells apart.
  const options = new Map<string, LabeledOption>();
  for (const key of RelationshipKeys) {
    const text = getRelationshipText(key);
    if (!options.has(text)) options.set(text, { key, value: text, label: text });
  }
  return [...options.values()].sort(byCharacterCode);
};

/**
 * The words for a stored relationship in the current language: as one of today's choices, or as a text that was
 * stored in another language.
 */
export const getRelationshipLabel = (stored: string): string => {
  const text = stored.toUpperCase();
  const current = RelationshipKeys.find((key) => getRelationshipText(key).toUpperCase() === text);
  const key = current ?? RelationshipValues[text];
  return key ? getRelationshipText(key) : '';
};
