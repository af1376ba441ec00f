import TranslateManager from '#/config/TranslateManager';
import type { LabeledOption } from './frequentFlyerPrograms';

/**
 * How an emergency contact is related to the traveler. The misspellings are those of the text keys.
 */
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

const byCharacterCode = (first: LabeledOption, second: LabeledOption): number => {
  if (first.label === second.label) {
    return 0;
  }
  return first.label < second.label ? -1 : 1;
};

export const getRelationshipOptionList = (): LabeledOption[] => {
  // Some relationships have separate words in Spanish, but the same word in English.
  const options = new Map<string, LabeledOption>();
  for (const key of RelationshipKeys) {
    const text = getRelationshipText(key);
    if (!options.has(text)) options.set(text, { key, value: text, label: text });
  }
  return [...options.values()].sort(byCharacterCode);
};

export const getRelationshipLabel = (stored: string): string => {
  const text = stored.toUpperCase();
  const current = RelationshipKeys.find((key) => getRelationshipText(key).toUpperCase() === text);
  const key = current ?? RelationshipValues[text];
  return key ? getRelationshipText(key) : '';
};
